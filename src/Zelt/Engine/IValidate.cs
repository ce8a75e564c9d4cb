namespace ZeltFramework.Engine;

/// <summary>Says whether it can be used as it is.</summary>
public interface IValidate
{
    bool IsValid();
}
