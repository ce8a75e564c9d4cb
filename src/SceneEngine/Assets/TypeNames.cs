using System.Reflection;

namespace SceneEngine;

/// <summary>Finds the classes of an assembly by their short names.</summary>
internal sealed class TypeNames
{
    private readonly Task<Dictionary<string, Type[]>> types;

    // Listing an assembly's classes takes some milliseconds, so it runs in the background while the files are being found.
    public TypeNames(Assembly assembly) => types = Task.Run(() =>
    {
        var types = new Dictionary<string, Type[]>();
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsNested)
                continue;

            types[type.Name] = types.TryGetValue(type.Name, out var others) ? [.. others, type] : [type];
        }

        return types;
    });

    public Type[] Called(string name) => types.Result.TryGetValue(name, out var found) ? found : [];

    public IEnumerable<Type> All => types.Result.Values.SelectMany(types => types);
}
