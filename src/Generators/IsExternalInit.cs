namespace System.Runtime.CompilerServices;

/// <summary>The compiler wants this for records; the library that a generator is built against lacks it.</summary>
internal static class IsExternalInit;
