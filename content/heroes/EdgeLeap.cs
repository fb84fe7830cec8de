namespace GameContent;

/// <summary>Who lets go on the bright board at the end of the way leaps there and then, the farther the nearer the edge was.</summary>
internal sealed class EdgeLeap : Trick
{
    /// <summary>Metres before the edge.</summary>
    public const float Board = 12;

    /// <summary>Metres before the board at which he is told.</summary>
    private const float Ahead = 16;

    /// <summary>Whoever lets go a little too early means to leap, too, and would else stand there.</summary>
    private const float Early = 5;

    /// <summary>Metres a second, for who leaps at the very edge.</summary>
    private static readonly Vector3 Gain = new(0, 4, 8);

    /// <summary>Of that, for who leaps before the board or at its begin.</summary>
    private const float Least = 0.4f;

    private float _power;

    public override string Hint => "let_go_at_edge";

    public override bool IsPossible => Flier.isRunningStage && Body.Position.Z > -Board - Ahead;

    protected override void LateStep()
    {
        if (Flier.isRunningStage)
        {
            var left = -Body.Position.Z;
            if (!PlayerInput.PointerUp || left is <= 0 or > Board + Early)
                return;
            _power = Maths.Lerp(1, Least, left / Board);
            Flier.RunningStartEnd();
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
