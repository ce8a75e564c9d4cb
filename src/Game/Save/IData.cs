namespace ZeltFramework.Core;

/// <summary>
/// The record of any component that is saved. Its number among them is its line in Registry/resolvers.txt, so the generator writes that
/// part, and the records without members with it.
/// </summary>
public partial interface IData;
