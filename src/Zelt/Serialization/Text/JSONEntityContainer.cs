using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Components;

namespace ZeltFramework.Core;

/// <summary>
/// An entity as text. Each component has a text of its own, so that a damaged one does not affect
/// the others. Create a new container for each save.
/// </summary>
public sealed partial class JSONEntityContainer
{
    /// <summary>Each element is the text of a <see cref="JSONContainer"/>, or empty for a component that is not saved.</summary>
    [JsonRequired] public List<string> Components = [];

    [JsonRequired] public List<string> Systems = [];

    private JsonException? damage;

    /// <summary>
    /// From a damaged text this keeps the components that are intact. <see cref="DeserializeToEntity"/> loads them and then throws.
    /// </summary>
    public static JSONEntityContainer Parse(string text)
    {
        try
        {
            return JSONText.Read<JSONEntityContainer>(text);
        }
        catch (JsonException exception)
        {
            return new()
            {
                Components = [.. WholeEntry().Matches(text).Select(entry => JSONText.Read<string>(entry.Value))],
                damage = exception,
            };
        }
    }

    /// <summary>
    /// Copies the data of components that are part of the player's save. The returned function
    /// creates their texts later, on any thread, since that takes longer.
    /// </summary>
    public static Func<JSONEntityContainer> RecordSavebleOnly(Entity entity)
    {
        var records = entity.GetComponentsByType<ISavebleComponent>().Select(EntityManager.ResolversMap.Record).ToArray();
        return () => new() { Components = [.. records.Select(record => record())] };
    }

    /// <summary>Adds only components that are part of the player's save.</summary>
    public JSONEntityContainer SerializeEntitySavebleOnly(Entity entity)
    {
        Components.AddRange(RecordSavebleOnly(entity)().Components);
        return this;
    }

    public JSONEntityContainer SerializeEntity(Entity entity)
    {
        foreach (var component in entity.GetComponentsByType<IComponent>())
            Components.Add(EntityManager.ResolversMap.GetJSONResolverContainer(component));
        foreach (var system in entity.Systems)
            Systems.Add(EntityManager.ResolversMap.GetJSONResolverContainer(system));
        return this;
    }

    /// <summary>
    /// Sets the data of the entity's components. Missing components are only added if this is
    /// allowed. Unreadable ones are skipped, and the first error is thrown at the end.
    /// </summary>
    public void DeserializeToEntity(Entity entity, bool addComponentsAndSystem)
    {
        Exception? firstError = damage;
        // Systems are never saved, so an entry for one is an error, just like an unknown component.
        foreach (var entry in Components.Concat(Systems))
        {
            if (string.IsNullOrEmpty(entry))
                continue;

            try
            {
                Apply(JSONText.Read<JSONContainer>(entry), entity, addComponentsAndSystem);
            }
            catch (Exception exception)
            {
                firstError ??= new InvalidDataException($"{entry}: {exception.Message}", exception);
            }
        }

        if (firstError is not null)
            throw firstError;
    }

    private static void Apply(JSONContainer container, Entity entity, bool canAdd)
    {
        if (entity.ContainsMask(container.TypeIndex))
            EntityManager.ResolversMap.DeserializeJSONContainerToObject(entity.GetComponent(container.TypeIndex), container);
        else if (canAdd)
            entity.AddComponent(EntityManager.ResolversMap.GetDeserializedOBjectFromJSONContainer<IComponent>(container)
                ?? throw new InvalidDataException("nothing of this type is saved"));
    }

    // Matches a string that contains an object, the form in which components are written in the file.
    [GeneratedRegex("""
        "\{(?:\\["\\]|[^"\\\p{Cc}])*\}"
        """)]
    private static partial Regex WholeEntry();
}
