namespace ZeltFramework.Core;

/// <summary>Complete at the first poll at which the predicate holds. Whoever awaits it gets what the predicate throws.</summary>
public class WaitUntil(Func<bool> predicate) : Awaiter
{
    // Once met it stays met: nobody polls it any more.
    private bool isMet;

    public override bool IsCompleted
    {
        get
        {
            try
            {
                isMet = isMet || (!base.IsCompleted && predicate());
            }
            catch (Exception exception)
            {
                ThrowException(exception);
            }

            return isMet || base.IsCompleted;
        }
    }
}

public sealed class WaitWhile(Func<bool> predicate) : WaitUntil(() => !predicate());
