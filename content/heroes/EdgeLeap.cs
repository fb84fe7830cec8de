namespace GameContent;

/// <summary>Who taps on the bright board at the end of the way leaps farther, the more the nearer the edge was.</summary>
internal sealed class EdgeLeap : Trick
{
    /// <summary>Metres before the edge.</summary>
    public const float Board = 12;

    /// <summary>Metres before the board at which he is told.</summary>
    private const float Ahead = 16;

    /// <summary>Metres a second, for a tap at the very edge.</summary>
    private static readonly Vector3 Gain = new(0, 2, 3.5f);

    /// <summary>Of that, for a tap at the begin of the board.</summary>
    private const float Least = 0.4f;

    private float _power;

    public override string Hint => "tap_at_edge";

    public override bool IsPossible => Flier.isRunningStage && Body.Position.Z > -Board - Ahead;

    protected override void LateStep()
    {
        if (Flier.isRunningStage)
        {
            var left = -Body.Position.Z / Board;
            if (PlayerInput.PointerDown && _power == 0 && left is > 0 and < 1)
                _power = Maths.Lerp(1, Least, left);
            return;
        }
        Enabled = false;
        if (_power == 0)
            return;
        Learn();
        Body.Velocity += Gain * _power;
        Search.First<SpeedGain>()?.Show(Gain.Z * _power);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
    }
}
