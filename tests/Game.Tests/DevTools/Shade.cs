/// <summary>In no namespace, since lists in a sheet can only have such enumerations.</summary>
public enum Shade { Light, Dark }
