namespace ZeltFramework.Core;

/// <summary>Complete at the first poll at which the predicate holds. Whoever awaits it gets what the predicate throws.</summary>
public class WaitUntil(Func<bool> predicate) : Awaiter
{
    public override bool IsCompleted
    {
        get
        {
            try
            {
                // Once met it stays met: nobody polls it any more.
                if (!base.IsCompleted && predicate())
                    Complete();
            }
            catch (Exception exception)
            {
                ThrowException(exception);
            }

            return base.IsCompleted;
        }
    }
}

public sealed class WaitWhile(Func<bool> predicate) : WaitUntil(() => !predicate());
