namespace Game;

/// <summary>Ways that begin and end slowly.</summary>
internal static class EasedMove
{
    /// <summary>In the world.</summary>
    public static IEnumerator To(Transform moved, Vector3 end, float duration)
    {
        var start = moved.Position;
        var t = 0f;
        while (true)
        {
            yield return Wait.EndOfFrame;
            t += Time.Delta;
            if (t > duration)
                break;
            moved.Position = At(start, end, t / duration);
        }
        moved.Position = end;
    }

    public static IEnumerator LocallyTo(Transform moved, Vector3 end, float duration, float delay)
    {
        var start = moved.LocalPosition;
        yield return Wait.Seconds(delay);
        var t = 0f;
        while (true)
        {
            yield return Wait.EndOfFrame;
            t += Time.Delta;
            if (t > duration)
                break;
            moved.LocalPosition = At(start, end, t / duration);
        }
        moved.LocalPosition = end;
    }

    private static Vector3 At(Vector3 start, Vector3 end, float share) => Maths.Lerp(start, end, share * share * (3 - 2 * share));
}
