namespace GameContent;

/// <summary>Turns the visible model of an object around a point. Physics is not affected.</summary>
internal static class ShownTurn
{
    /// <summary>Turns the drawn model for one frame. Must be called in each <see cref="LateStep"/>.</summary>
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
