using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Components;

namespace ZeltFramework.Core;

/// <summary>An entity as text. Its components stand side by side, so a damaged one takes no other with it. Each save makes a new one.</summary>
public sealed partial class JSONEntityContainer
{
    /// <summary>Each the text of a <see cref="JSONContainer"/>, or empty for a component that has no record.</summary>
    [JsonRequired] public List<string> Components = [];

    [JsonRequired] public List<string> Systems = [];

    private JsonException? damage;

    /// <summary>Of a damaged text this takes what is whole; <see cref="DeserializeToEntity"/> applies that and then fails.</summary>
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
    /// Copies what the player keeps. The texts, which take longer, are made when they are asked for, on any thread.
    /// </summary>
    public static Func<JSONEntityContainer> RecordSavebleOnly(Entity entity)
    {
        var records = entity.GetComponentsByType<ISavebleComponent>().Select(EntityManager.ResolversMap.Record).ToArray();
        return () => new() { Components = [.. records.Select(record => record())] };
    }

    /// <summary>Takes only what the player keeps.</summary>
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
    /// Changes the components that the entity has, and adds the others if that is wanted. What can't be read is passed over; when
    /// all the rest is applied, the first error is thrown.
    /// </summary>
    public void DeserializeToEntity(Entity entity, bool addComponentsAndSystem)
    {
        Exception? firstError = damage;
        // No system has a record, so one that stands in the file is an error like a component that nobody knows.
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

    // A string with an object in it, as entries stand in the file.
    [GeneratedRegex("""
        "\{(?:\\["\\]|[^"\\\p{Cc}])*\}"
        """)]
    private static partial Regex WholeEntry();
}
