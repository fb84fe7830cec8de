namespace Stage;

/// <summary>
/// Positions and rotations that objects have only while a frame is drawn. They are taken back when the next frame begins and never affect
/// physics.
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
        // Restores in reverse order: if an object was moved twice, its first entry has the true pose.
        for (var i = Shown.Count - 1; i >= 0; i--)
            if (!Shown[i].Thing.Gone)
                Shown[i].Thing.WriteUnwatched(Shown[i].Place, Shown[i].Turn);
        Shown.Clear();
    }

    public static void Reset() => Shown.Clear();
}
