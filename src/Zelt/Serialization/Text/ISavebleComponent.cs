using ZeltFramework.Core;

namespace Components;

[Documentation("JSONSerialization", "Save", "Marks components that are written to the player's save")]
public interface ISavebleComponent;
