namespace Stage;

/// <summary>
/// Poses that only the picture shows: from the late steps of a frame on, until the next one begins. Physics never learns of them.
/// </summary>
internal static class SeenPoses
{
    private static readonly List<(Transform Thing, Vector3 Place, Quaternion Turn)> Shown = [];

    public static void Show(Transform thing, Vector3 place, Quaternion turn)
    {
        Shown.Add((thing, thing.LocalPosition, thing.LocalRotation));
        thing.WriteUnwatched(place, turn);
    }

    public static void TakeBack()
    {
        // Of one that was shown twice the first is the true one.
        for (var i = Shown.Count - 1; i >= 0; i--)
            if (!Shown[i].Thing.Gone)
                Shown[i].Thing.WriteUnwatched(Shown[i].Place, Shown[i].Turn);
        Shown.Clear();
    }

    public static void Reset() => Shown.Clear();
}
