namespace GameContent;

/// <summary>Whoever comes out of another ring than he went in is seen to be shot there: the eye flies after him.</summary>
internal sealed class RingJump : Component
{
    /// <summary>Metres that no vehicle flies in a frame.</summary>
    private const float Leap = 20;

    private const float Seconds = 0.5f;

    /// <summary>Of the colour that the ring has, so that one knows what it came from.</summary>
    private const float Strongest = 0.16f;

    /// <summary>Of the way, what the eye has to catch up with: he is never lost from sight.</summary>
    private const float Behind = 0.25f;

    private static readonly Color Light = Color.Lerp(Palette.Cyan, Color.White, 0.5f);

    public Image flash = null!;

    /// <summary>In this run.</summary>
    public bool HasJumped { get; private set; }

    private Vector3 _last;
    private Vector3 _way;
    private float _left;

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
        var way = vehicle.Transform.Position - _last;
        _last += way;
        if (_last != way && way.Length() > Leap && CameraMove.Instance is { } rig)
        {
            rig.Transform.Position += way;
            _way = way;
            _left = Seconds;
            HasJumped = true;
            rig.Get<RunView>()?.Widen();
            Search.First<SpeedGain>()?.ShowDistance(way.Z);
            SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
        }
        if (_left <= 0)
            return;
        _left -= Time.Delta;
        flash.Enabled = _left > 0;
        var part = Maths.Clamp01(_left / Seconds);
        flash.Color = Light.WithAlpha(Strongest * part * part);
    }

    // All else that moves the eye has placed it anew by then.
    protected override void LateStep()
    {
        if (_left <= 0 || CameraMove.Instance is not { } rig)
            return;
        // Fast at first: the vehicle is soon large enough to be found.
        rig.Cam.Transform.Parent!.Position -= _way * (Behind * MathF.Pow(_left / Seconds, 4));
    }
}
