namespace ZeltFramework.Core;

/// <summary>
/// Calls one of many components, systems or scripts. When it throws, the error is logged with its
/// name and entity, and the caller goes on with the others.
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
