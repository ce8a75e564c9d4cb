namespace ZeltFramework.Engine;

/// <summary>Something that can tell whether it is usable.</summary>
public interface IValidate
{
    bool IsValid();
}
