namespace GameContent;

/// <summary>Turns something around a point of the world, for the eye only.</summary>
internal static class SeenTurn
{
    /// <summary>In each frame, from a late step.</summary>
    public static void ShowTurned(this Transform look, Vector3 around, Quaternion turn)
    {
        var place = around + Vector3.Transform(look.Position - around, turn);
        var seen = turn * look.Rotation;
        if (look.Parent is { } owner)
        {
            place = owner.ToLocal(place);
            seen = Quaternion.Inverse(owner.Rotation) * seen;
        }
        look.ShowAt(place, seen);
    }
}
