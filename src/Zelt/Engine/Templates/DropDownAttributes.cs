using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Helpers;

[Documentation("Attributes", "Editor", "The number is the hash of a component type; documents write its class name")]
public sealed class ComponentIDDropDownAttribute : ValueFormAttribute
{
    public override object? Read(DocumentValue value, Type type) =>
        value.Text() is { } name && ListedTypes.Components.Knows(value, name) ? IndexGenerator.GetIndexForType(name) : null;
}

[Documentation("Attributes", "Zelt", "The number is the hash of an identifier of this kind; documents write its name")]
public sealed class IdentifierDropDownAttribute(string identifierType) : ValueFormAttribute
{
    public override object? Read(DocumentValue value, Type type) =>
        value.FindType(identifierType, typeof(IdentifierContainer)) is { } kind && Identifiers.ReadName(value, kind) is IdentifierContainer found
            ? found.Id
            : null;
}

[Documentation("Editor", "Zelt", "The field, or each entry of its list, takes only a template with this component")]
public sealed class EntityContainerDropDownAttribute(string tagComponentName) : ValueFormAttribute
{
    public override object? Read(DocumentValue value, Type type)
    {
        var template = (EntityContainer?)value.Read(type);
        if (template is not null)
            value.CheckLater(template, () => template.Lists(tagComponentName), $"{template.Name} has no {tagComponentName}");

        return template;
    }
}

[Documentation("Attributes", "Zelt",
    "The number, or each in a list, is the hash of a template with this component; documents write the template's name")]
public sealed class EntityContainerIDDropDownAttribute(string tagComponentName) : ValueFormAttribute
{
    private readonly EntityContainerDropDownAttribute template = new(tagComponentName);

    public override object? Read(DocumentValue value, Type type) => type == typeof(List<int>)
        ? value.Items().Select(IndexOf).OfType<int>().ToList()
        : IndexOf(value);

    private int? IndexOf(DocumentValue value) => (template.Read(value, typeof(EntityContainer)) as EntityContainer)?.ContainerIndex;
}
