namespace GameContent;

/// <summary>Turns something around a point of the world, for the eye only.</summary>
internal static class SeenTurn
{
    /// <summary>In each frame, from a late step.</summary>
    public static void ShowTurned(this Transform look, Vector3 around, Quaternion turn)
    {
        var (place, seen) = (around + Vector3.Transform(look.Position - around, turn), turn * look.Rotation);
        if (look.Parent is { } owner)
            (place, seen) = (owner.ToLocal(place), Quaternion.Inverse(owner.Rotation) * seen);
        look.ShowAt(place, seen);
    }
}
