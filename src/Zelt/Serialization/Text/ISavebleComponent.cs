using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Of a component of the game with this mark, the save keeps all fields that are not marked [JsonIgnore]. They must be public numbers,
/// bools or times. For others, or to repair loaded data, write a resolver that is called like the component, with "JSONResolver" at the
/// end.
/// </summary>
[Documentation("JSONSerialization", "Save", "Marks components that are written to the player's save")]
public interface ISavebleComponent;
