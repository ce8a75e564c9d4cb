namespace SceneEngine;

/// <summary>The field only takes templates that have such a script on their top object.</summary>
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
