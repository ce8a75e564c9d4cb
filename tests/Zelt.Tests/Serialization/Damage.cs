namespace Game.Tests.Serialization;

/// <summary>What may become of saved bytes.</summary>
internal static class Damage
{
    private static readonly byte[] values = [0, 1, 0x90, 0xC0, 0xDF, 0xFF];

    /// <summary>Cut off after each byte, and with each byte changed.</summary>
    public static IEnumerable<byte[]> Of(byte[] whole)
    {
        for (var place = 0; place < whole.Length; place++)
        {
            yield return whole[..place];
            foreach (var value in values)
            {
                var changed = whole.ToArray();
                changed[place] = value;
                yield return changed;
            }
        }
    }

    /// <summary>Bytes may be refused, but not by falling over them.</summary>
    public static void AssertReason(Action reading)
    {
        for (var failure = Record.Exception(reading); failure is not null; failure = failure.InnerException)
            Assert.False(failure is NullReferenceException or IndexOutOfRangeException or InvalidCastException, failure.ToString());
    }
}
