namespace GameContent;

/// <summary>He sticks in the cloth behind him, and slides down it as the winner comes down.</summary>
internal sealed class StuckInCloth : BeatenVillain
{
    /// <summary>Degrees to the right of the winner, as the player sees both, and metres above the winner's feet.</summary>
    private const float Aside = 11, Over = 1.7f;

    /// <summary>Metres above where he stood, at least.</summary>
    public float high;

    /// <summary>Metres behind where he stood.</summary>
    public float cloth;

    protected override Vector3 Beside(Vector3 winner, Vector3 eye, Vector3 from)
    {
        var (way, behind) = (winner - eye, from.Z + cloth);
        var turn = MathF.Atan2(way.X, way.Z) + Aside * Maths.ToRadians;
        return new Vector3(eye.X + (behind - eye.Z) * MathF.Tan(turn), Math.Max(from.Y + high, winner.Y + Over), behind);
    }
}
