namespace ZeltFramework.Core;

/// <summary>
/// Completes at the first check at which the predicate holds. If the predicate throws, the awaiting code gets the exception.
/// </summary>
public class WaitUntil(Func<bool> predicate) : Awaiter
{
    // Stays true once the predicate has held, since it is not checked again.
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
