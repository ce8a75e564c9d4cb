using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>
/// A name that content and code share. Two identifiers are equal when their <see cref="Id"/> is, even
/// if they are of different kinds. The kind only says in which fields documents may use the name.
/// </summary>
public class IdentifierContainer : Asset, IIdentifier, IValidate, IEquatable<IdentifierContainer>
{
    private int id;

    /// <summary>The hash of the name.</summary>
    public int Id => id != 0 ? id : id = IndexGenerator.GenerateIndex(Name);

    /// <summary>Always true. Also updates the id, in case the name has changed.</summary>
    public bool IsValid()
    {
        id = IndexGenerator.GenerateIndex(Name);
        return true;
    }

    public static implicit operator int(IdentifierContainer identifier) => identifier.Id;

    public static bool operator ==(IdentifierContainer? lhs, IdentifierContainer? rhs) => lhs is null ? rhs is null : lhs.Equals(rhs);

    public static bool operator !=(IdentifierContainer? lhs, IdentifierContainer? rhs) => !(lhs == rhs);

    public bool Equals(IdentifierContainer? other) => other is not null && other.Id == Id;

    public override bool Equals(object? obj) => Equals(obj as IdentifierContainer);

    public override int GetHashCode() => Id;
}
