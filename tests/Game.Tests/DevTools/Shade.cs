/// <summary>Sheets know only enumerations outside every namespace.</summary>
public enum Shade { Light, Dark }
