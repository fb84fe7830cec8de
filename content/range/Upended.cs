namespace GameContent;

/// <summary>A giant who is hit shrinks to little more than the size of others, and tumbles head down beside who has hit him, as the player sees them.</summary>
internal sealed class Upended : Component
{
    /// <summary>Seconds until he is there.</summary>
    private const float Flies = 0.2f;

    /// <summary>Metres to the right of the winner, and beyond him, as the player sees both.</summary>
    private const float Aside = 1.25f, Beyond = 0.7f;

    /// <summary>Metres above the winner's feet: the sky over both is filled.</summary>
    private const float High = 1.05f;

    /// <summary>Degrees from upright: he does not stand still.</summary>
    private const float Tilt = -12;

    /// <summary>Of what he was built with: how large he is then.</summary>
    public float size;

    private Vector3 _from;
    private float _since;

    protected override void OnFirstFrame() => _from = Transform.Position;

    protected override void LateStep()
    {
        if (!GameManager.win || Search.First<FallenWinner>() is not { } winner || Camera.Main is not { } eye)
            return;
        _since = Math.Min(_since + Time.RealDelta, Flies);
        var away = Maths.Normalise((winner.Feet - eye.Transform.Position) with { Y = 0 });
        var place = winner.Feet + Aside * new Vector3(away.Z, 0, -away.X) + Beyond * away + High * Vector3.UnitY;
        var part = MathF.Sqrt(_since / Flies);
        Transform.Position = Maths.Lerp(_from, place, part);
        Transform.Rotation = Maths.LookRotation(-away) * Maths.FromEuler(0, 0, Tilt);
        Transform.LocalScale = new Vector3(Maths.Lerp(1, size, part));
    }
}
