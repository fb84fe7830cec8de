/*
 * Sets the playback speed of several clips in each frame while the component is enabled. OnCreated
 * chooses the source: without a GameplayAnimController found by Above, vehicle events switch the
 * component on and off and the speed comes from the vehicle's Z velocity. Otherwise that
 * controller supplies both the events and the speed. FrameStep hands the speed to each
 * AnimParameters, which scales and caps it for its own clip.
 */
namespace Game;

/// <summary>Adapts the speed of the rider's animations to the speed of the vehicle.</summary>
public sealed class SingleAnimSpeedController : Component
{
    /// <summary>Clips play at their normal speed when the vehicle is this fast, in metres per second.</summary>
    private const float PlainSpeed = 20;

    public sealed class AnimParameters
    {
        public string animName = "";
        public float animSpeedMultiplier = 1;
        public float maxAnimSpeed = 3;

        public AnimParameters()
        {
        }

        public AnimParameters(string animName) => this.animName = animName;

        public float currentAnimSpeed { get; private set; }

        public float unclampedAnimSpeed { get; private set; }

        public void SetSpeed(ClipPlayer clips, float speed)
        {
            if (clips[animName] is not { } state)
                return;
            // Only the upper end is limited. At 40 metres per second the input is 40 / 20 = 2; a
            // multiplier of 2 makes it 4, and the default maximum lowers that to 3. A negative
            // input stays negative.
            unclampedAnimSpeed = animSpeedMultiplier * speed;
            currentAnimSpeed = Math.Min(unclampedAnimSpeed, maxAnimSpeed);
            state.Speed = currentAnimSpeed;
        }
    }

    public ClipPlayer? anim;
    public AnimParameters[] anims = [new("RideLoop"), new("RideFastLoop"), new("RideFastLeft"), new("RideFastRight")];

    private GameplayAnimController? playerAnimController;

    protected override void OnCreated()
    {
        // Keeps FrameStep from changing speeds until one of the start events arrives.
        Enabled = false;
        playerAnimController = Above<GameplayAnimController>();
        if (playerAnimController == null)
        {
            RearWheelDrive.AdditionalEvents.OnStartGameEvent += OnStartGame;
            RearWheelDrive.AdditionalEvents.OnCarJumpEvent += OnCarJump;
        }
        else
        {
            GameplayAnimController.OnPlayerStartEvent += PlayerStart;
            GameplayAnimController.OnPlayerStopEvent += PlayerStop;
        }
    }

    protected override void OnDestroyed()
    {
        // Removes both pairs without checking which one was added, because removing a handler that
        // was not added has no effect.
        RearWheelDrive.AdditionalEvents.OnStartGameEvent -= OnStartGame;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= OnCarJump;
        GameplayAnimController.OnPlayerStartEvent -= PlayerStart;
        GameplayAnimController.OnPlayerStopEvent -= PlayerStop;
    }

    public void OnStartGame() => Enabled = true;

    public void OnCarJump() => Enabled = false;

    public void PlayerStart() => Enabled = true;

    public void PlayerStop() => Enabled = false;

    protected override void FrameStep()
    {
        // With a controller, the component switches itself off as soon as the speed no longer
        // changes. The clips keep the last speed they were given until PlayerStart enables the
        // component again.
        if (playerAnimController == null)
            SetSpeeds(RearWheelDrive.Velocity.Z / PlainSpeed);
        else if (playerAnimController.IsGameplaySpeedChanging)
            SetSpeeds(playerAnimController.gameplayAnimSpeed);
        else
            Enabled = false;
    }

    private void SetSpeeds(float speed)
    {
        if (anim == null)
            return;
        foreach (var clip in anims)
            clip.SetSpeed(anim, speed);
    }
}
