namespace GameContent;

/// <summary>Who has won comes to cheer behind the one who lies there, and then turns with the eye, on which this is.</summary>
internal sealed class Victor : Component
{
    /// <summary>Seconds in which the loser is seen to fall.</summary>
    private const float Fall = 1.9f;

    // Seconds until he goes to him, and until he goes as fast as he can.
    private const float Flying = 0.2f;
    private const float Nearing = 0.7f;

    /// <summary>From who lies there to him.</summary>
    private static readonly Vector3 BehindLoser = new(-0.95f, 0, -0.75f);

    // Parts of the way that he goes, and turns with the eye, in a second.
    private const float Pace = 4.5f;
    private const float Turning = 3;

    /// <summary>Degrees: from that side no ropes stand before him, and the loser lies beside the picture.</summary>
    private const float OpenSide = 90;

    /// <summary>Degrees by which the eye sways there to each side, once in each turn of its rig.</summary>
    private const float Sway = 20;

    /// <summary>
    /// Metres from him to the eye, and from the ring's middle to where the eye still stands before the ropes at its sides.
    /// </summary>
    private const float ToEye = 4.4f;
    private const float Inside = RingArt.Half - 0.5f;

    private FighterController? _player;

    /// <summary>Seconds since the loser was seen to fall; less than 0: until then.</summary>
    public float SinceFall { get; private set; } = -Fall;

    /// <summary>How much he is on his way, from 0 to 1.</summary>
    public float Coming => Maths.Soften((SinceFall + Fall - Flying) / Nearing);

    /// <summary>Where he looks as he cheers to the eye.</summary>
    public Quaternion Front { get; private set; } = Maths.FromEuler(0, OpenSide, 0);

    /// <summary>The player: a fight is won by him, or lost.</summary>
    public FighterController? Player => _player.OrNone() ?? (_player = FighterController.FindPlayer());

    protected override void LateStep()
    {
        if (!GameManager.win || Player is not { targetOpponent: { } loser, Trans: var winner })
            return;
        SinceFall += Time.RealDelta;
        if (SinceFall >= 0)
        {
            var aside = MathF.Sin(Sway * MathF.Sin(Transform.Parent!.Euler.Y * Maths.ToRadians) * Maths.ToRadians);
            var least = (winner.Position.Z - Inside) / ToEye;
            var most = (winner.Position.Z + Inside) / ToEye;
            Front = Maths.FromEuler(0, OpenSide + MathF.Asin(Maths.Clamp(aside, least, most)) * Maths.ToDegrees, 0);
            winner.Rotation = Maths.Slerp(winner.Rotation, Front, Maths.Clamp01(Turning * Time.RealDelta));
            return;
        }
        var part = Maths.Clamp01(Pace * Coming * Time.RealDelta);
        winner.Position = Maths.Lerp(
            winner.Position,
            (loser.ragdollMainRigid.Transform.Position + BehindLoser) with
            {
                Y = winner.Position.Y,
            },
            part
        );
        winner.Rotation = Maths.Slerp(winner.Rotation, Maths.FromEuler(0, OpenSide, 0), part);
    }
}
