namespace System.Runtime.CompilerServices;

/// <summary>The compiler needs this type for records, but the library for which generators are built does not have it.</summary>
internal static class IsExternalInit;
