namespace GameContent;

/// <summary>Turns something around a point of the world, for the eye only.</summary>
internal static class SeenTurn
{
    /// <summary>In each frame, from a late step.</summary>
    public static void ShowTurned(this Transform look, Vector3 around, Quaternion turn)
    {
        if (look.Parent is not { } owner)
            return;
        var back = Quaternion.Inverse(owner.Rotation);
        var place = around + Vector3.Transform(look.Position - around, turn);
        look.ShowAt(Vector3.Transform(place - owner.Position, back), back * turn * look.Rotation);
    }
}
