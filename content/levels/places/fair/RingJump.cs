namespace GameContent;

/// <summary>
/// Shows the flight between two rings when a vehicle leaves the course through one ring and returns through another. The camera
/// flies after the vehicle.
/// </summary>
internal sealed class RingJump : Component
{
    /// <summary>Minimum distance within one frame that counts as a jump between rings, in metres.</summary>
    private const float MinJumpDistance = 20;

    private const float FlightTime = 0.5f;

    /// <summary>
    /// Maximum opacity of the flash that fills the screen. It has the colour of the ring, to show that the ring caused it.
    /// </summary>
    private const float FlashOpacity = 0.16f;

    /// <summary>
    /// A vehicle that enters the first ring is at once moved to the second. The camera is then still this far behind, as a fraction of the
    /// distance between the two rings. The fraction is small, so that the vehicle stays in sight.
    /// </summary>
    private const float CameraLag = 0.25f;

    private static readonly Color Light = Color.Lerp(Palette.Cyan, Color.White, 0.5f);

    public Image flash = null!;

    /// <summary>True if the vehicle has flown from one ring to the other in this run.</summary>
    public bool HasJumped { get; private set; }

    private Vector3 _lastPosition;
    private Vector3 _jump;
    private float _timeLeft;

    public static void Build(SceneBuilder s)
    {
        var jump = s.Object("RingJump").Add<RingJump>();
        jump.flash = Ui.Box(Ui.Canvas("Canvas-Flash", -1), "Flash", Place.Fill(), Color.White);
        jump.flash.TakesPointer = false;
        jump.flash.Enabled = false;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        var moved = vehicle.Transform.Position - _lastPosition;
        _lastPosition += moved;
        if (_lastPosition != moved && moved.Length() > MinJumpDistance && CameraMove.Instance is { } rig)
        {
            rig.Transform.Position += moved;
            _jump = moved;
            _timeLeft = FlightTime;
            HasJumped = true;
            rig.Get<RunView>()?.Widen();
            Search.First<SpeedGain>()?.ShowDistance(moved.Z);
            SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
        }
        if (_timeLeft <= 0)
            return;
        _timeLeft -= Time.Delta;
        flash.Enabled = _timeLeft > 0;
        var part = Maths.Clamp01(_timeLeft / FlightTime);
        flash.Color = Light.WithAlpha(FlashOpacity * part * part);
    }

    // This runs in a late step, after everything else that moves the camera.
    protected override void LateStep()
    {
        if (_timeLeft <= 0 || CameraMove.Instance is not { } rig)
            return;
        // Let the camera catch up fast at first, so that the player soon sees the vehicle from close by.
        rig.Cam.Transform.Parent!.Position -= _jump * (CameraLag * MathF.Pow(_timeLeft / FlightTime, 4));
    }
}
