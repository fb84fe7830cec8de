/*
 * Coroutines that ease a transform to a given end, one step per frame, through the shared loop in
 * Run.
 */
namespace Game;

/// <summary>Movements that start and end slowly.</summary>
internal static class EasedMove
{
    /// <summary>Moves an object to a world position.</summary>
    public static IEnumerator To(Transform moved, Vector3 end, float duration)
    {
        var start = moved.Position;
        return Run(duration, share => moved.Position = At(start, end, share));
    }

    public static IEnumerator LocallyTo(Transform moved, Vector3 end, float duration, float delay)
    {
        // Read before the wait, so the first step discards any shift of the object during the
        // delay.
        var start = moved.LocalPosition;
        yield return Wait.Seconds(delay);
        for (var run = Run(duration, share => moved.LocalPosition = At(start, end, share)); run.MoveNext();)
            yield return run.Current;
    }

    private static IEnumerator Run(float duration, Action<float> put)
    {
        var t = 0f;
        while (true)
        {
            yield return Wait.EndOfFrame;
            t += Time.Delta;
            if (t > duration)
                break;
            put(t / duration);
        }
        // The frame that overshoots leaves the loop without a put: with duration 1 and t at 1.02,
        // this call passes 1, for which At returns the exact end.
        put(1);
    }

    private static Vector3 At(Vector3 start, Vector3 end, float share) =>
        share == 1 ? end : Maths.Lerp(start, end, Maths.Soften(share));
}
