namespace Game;

/// <summary>
/// Makes the rider lean while an animation moves the vehicle. He leans into the turns of the course, and to the side when the vehicle moves
/// sideways. Each lean is an animation, paused at the frame that shows how far he leans.
/// </summary>
public sealed class PlayerAnimController : Component
{
    private const float Neutral = 0.005f;
    private const float MaxTurn = 65;
    private const float SlideSlowDown = 0.67f;

    public ClipPlayer? playerAnim;

    /// <summary>The component that moves the vehicle sideways. The vehicle steers more slowly while the rider leans into a turn.</summary>
    public TransformMoveOnInput? playerMover;
    public bool useBlend;
    public string rideLoopAnim = "RideLoop";
    public string rideFastLoopAnim = "RideFastLoop";
    public string rideTiltLeftAnim = "RideFastLeft";
    public string rideTiltRightAnim = "RideFastRight";

    /// <summary>How fast the rider leans to the side.</summary>
    public float rideTiltIncreaseSpeed = 5;

    /// <summary>How fast the rider sits up again after leaning to the side.</summary>
    public float rideTiltDecreaseSpeed = 1;

    /// <summary>How far the rider leans to the side, depending on the sideways speed.</summary>
    public Curve rideTiltByVel = Curve.Line(0, 0, 5, 1);
    public string rideSlideLeftAnim = "RideFastSlideLeft";
    public string rideSlideRightAnim = "RideFastSlideRight";

    /// <summary>How fast the rider leans into a turn.</summary>
    public float rideSlideIncreaseSpeed = 5;

    /// <summary>How fast the rider comes out of a turn.</summary>
    public float rideSlideDecreaseSpeed = 1;

    /// <summary>How far the rider leans into a turn, depending on the turn rate in degrees per second.</summary>
    public Curve rideSlideByVel = Curve.Line(5, 0, 10, 1);

    /// <summary>Props that are attached to the rider while he leans into a turn.</summary>
    public FollowObject[] followObjects = [];

    private GameplayAnimController? gameplayAnim;
    private bool canUseRideBlend;
    private bool canUseTiltBlend;
    private bool canUseSlideBlend;
    private float rideSlideFactor;
    private float rideTiltFactor;

    // Side to which the rider leans in a turn: -1 is left, 1 is right, 0 is none.
    private int _slide;
    private int _tilt;

    protected override void OnCreated()
    {
        gameplayAnim = GameplayAnimController.Instance;
        Enabled = gameplayAnim != null;
        canUseRideBlend = Has(rideLoopAnim, rideFastLoopAnim);
        canUseTiltBlend = Has(rideTiltLeftAnim, rideTiltRightAnim);
        canUseSlideBlend = Has(rideSlideLeftAnim, rideSlideRightAnim);
    }

    private bool Has(string first, string second) =>
        playerAnim != null && playerAnim.HasAnimation(first) && playerAnim.HasAnimation(second);

    protected override void OnFirstFrame()
    {
        if (CharacterManager.Instance is { IsCharacterContaignerLoaded: true, CurrentCharacterContaigner: { } loaded })
            InitFollowObjects(loaded);
        else
            CharacterManager.CharacterLoadedEvent += InitFollowObjects;
    }

    protected override void OnDestroyed() => CharacterManager.CharacterLoadedEvent -= InitFollowObjects;

    public void InitFollowObjects(CharacterContaigner character)
    {
        foreach (var item in followObjects)
            item.Init(Transform);
    }

    protected override void FrameStep()
    {
        if (!useBlend || gameplayAnim.OrNone() is not { Enabled: true } course || playerAnim == null)
            return;
        if (canUseSlideBlend)
            Slide(playerAnim, course.GameplayAngularVelocity.Y);
        if (canUseTiltBlend)
            Tilt(playerAnim, course.PlayerLocalVelocity.X);
    }

    /// <summary>
    /// Moves the rider's lean toward the wanted value. If this value is 0, the rider sits up 1.5 times as fast as
    /// <paramref name="decrease"/> says.
    /// </summary>
    internal static float Ease(float wanted, float from, float increase, float decrease, float delta)
    {
        if (Math.Abs(wanted) <= Neutral)
            return Maths.Lerp(from, 0, delta * decrease * 1.5f);
        wanted = Maths.Clamp(wanted, -1, 1);
        var grows = wanted > 0 ? wanted >= from : wanted <= from;
        return Maths.Lerp(from, wanted, delta * (grows ? increase : decrease));
    }

    private static float Lean(Curve curve, float input) => input < 0 ? -curve.At(-input) : curve.At(input);

    private static int SideOf(float factor) => factor > Neutral ? 1 : factor < -Neutral ? -1 : 0;

    private void Slide(ClipPlayer clips, float turn)
    {
        // Ignores a change of the angle from 360 to 0 degrees or back, because the direction is the same.
        if (Math.Abs(turn) >= MaxTurn)
            return;
        rideSlideFactor = Ease(Lean(rideSlideByVel, turn), rideSlideFactor, rideSlideIncreaseSpeed, rideSlideDecreaseSpeed, Time.Delta);
        var side = SideOf(rideSlideFactor);
        var entered = side != _slide;
        _slide = side;
        if (side == 0)
        {
            foreach (var item in followObjects)
                item.StopFollow();
            if (canUseRideBlend && SideOf(rideTiltFactor) == 0)
                RestoreRideLoop(clips);
        }
        else
        {
            if (entered)
                foreach (var item in followObjects)
                    item.StartFollow();
            Hold(clips, side > 0 ? rideSlideRightAnim : rideSlideLeftAnim, Math.Abs(rideSlideFactor), entered);
        }
        playerMover.OrNone()?.externalMoveSpeedFactor = side == 0 ? 1 : 1 - SlideSlowDown * Math.Min(1, Math.Abs(rideSlideFactor));
    }

    private void Tilt(ClipPlayer clips, float speed)
    {
        rideTiltFactor = Ease(Lean(rideTiltByVel, speed), rideTiltFactor, rideTiltIncreaseSpeed, rideTiltDecreaseSpeed, Time.Delta);
        if (_slide != 0)
            return;
        var side = SideOf(rideTiltFactor);
        var entered = side != _tilt;
        _tilt = side;
        if (side != 0)
            Hold(clips, side > 0 ? rideTiltRightAnim : rideTiltLeftAnim, Math.Abs(rideTiltFactor), entered);
        else if (canUseRideBlend)
            RestoreRideLoop(clips);
    }

    /// <summary>Pauses the rider's animation at the time that matches the lean.</summary>
    private void Hold(ClipPlayer clips, string name, float lean, bool entered)
    {
        if (entered)
        {
            clips.Play(rideLoopAnim);
            clips.CrossFade(name);
            clips.Enabled = false;
        }
        if (clips[rideLoopAnim] is { } ride)
            ride.Weight = 1 - lean;
        if (clips[name] is { } clip)
        {
            clip.Weight = lean;
            clip.NormalisedTime = lean;
        }
        clips.Sample();
    }

    private void RestoreRideLoop(ClipPlayer clips)
    {
        clips.Enabled = true;
        if (clips[rideLoopAnim] is { } ride)
            ride.Weight = 1;
        clips.Sample();
        clips.CrossFade(rideLoopAnim);
    }
}
