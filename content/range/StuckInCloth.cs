namespace GameContent;

/// <summary>A villain who is hit flies back, and sticks in the cloth behind him, beside who has hit him.</summary>
internal sealed class StuckInCloth : Component
{
    /// <summary>Seconds until he is there.</summary>
    private const float Flies = 0.22f;

    /// <summary>Degrees to the right of the winner, as the player sees both, and metres above the winner's feet.</summary>
    private const float Aside = 11, Over = 1.7f;

    /// <summary>Metres above where he stood, at least.</summary>
    public float high;

    /// <summary>Of what he was built with: how large he is then.</summary>
    public float size;

    /// <summary>Metres behind where he stood.</summary>
    public float cloth;

    private Vector3 _from;
    private float _since;

    protected override void OnFirstFrame() => _from = Transform.Position;

    /// <summary>He slides down the cloth as the winner comes down.</summary>
    protected override void LateStep()
    {
        if (!GameManager.win || Search.First<FallenWinner>() is not { } winner || Camera.Main is not { } eye)
            return;
        _since = Math.Min(_since + Time.RealDelta, Flies);
        var (at, way) = (eye.Transform.Position, winner.Feet - eye.Transform.Position);
        var behind = _from.Z + cloth;
        var turn = MathF.Atan2(way.X, way.Z) + Aside * Maths.ToRadians;
        var place = new Vector3(at.X + (behind - at.Z) * MathF.Tan(turn), Math.Max(_from.Y + high, winner.Feet.Y + Over), behind);
        var part = MathF.Sqrt(_since / Flies);
        Transform.Position = Maths.Lerp(_from, place, part);
        Transform.LocalScale = new Vector3(Maths.Lerp(1, size, part));
    }
}
