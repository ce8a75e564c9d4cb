using ZeltFramework.Core;

namespace Components;

[Documentation("JSONSerialization", "Save", "Marks what the player keeps from game to game")]
public interface ISavebleComponent;
