namespace ZeltFramework.Core;

/// <summary>
/// Calls a component, system or script that is one of many: one that fails is logged with its name and its entity, and the others get
/// their call all the same.
/// </summary>
public static class Hook
{
    public static void Call<T>(T target, Action<T> hook) where T : class
    {
        try
        {
            hook(target);
        }
        catch (Exception exception)
        {
            Report(target, exception);
        }
    }

    public static void Report(object target, Exception exception) =>
        ZeltDebug.LogError($"{(target is IHaveOwner owned ? $"{target.GetType().Name} of {owned.Owner}" : target)}: {exception}");
}
