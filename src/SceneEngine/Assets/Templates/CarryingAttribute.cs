namespace SceneEngine;

/// <summary>Marks a field that only takes templates with a script of this class on their top object.</summary>
public sealed class CarryingAttribute(Type script) : ValueFormAttribute
{
    public override object? Read(DocumentValue value, Type type)
    {
        var template = (ObjectTemplate?)value.Read(type);
        if (template is not null)
            value.CheckLater(template, () => template.Carries(script), $"no {script.Name} stands on the top object of {template}");
        return template;
    }
}
