namespace Game;

/// <summary>
/// Shows the player's number. It changes when the vehicle drives through a wall that has a sum written on it. The display can follow the
/// vehicle on the screen.
/// </summary>
public sealed class MathMultiplierIndicator : Component
{
    private const string mphString = " mph";
    private const float FollowRate = 8;
    private const double HideDelay = 0.75;

    /// <summary>Shows the number as a speed.</summary>
    public bool useMph;

    public bool useVehiclePosOnCanvas;
    public Vector3 contentShift = new(0, 375, 0);

    /// <summary>The element that follows the vehicle. If none is set, this object.</summary>
    public Transform? content;

    private Canvas? canvas;
    private Camera? cam3D;
    private UiText? indicator;
    private AnimatedObject? anim;
    private GuiRectAnim? guiAnim;

    public static bool UsingMph { get; private set; }

    protected override void OnCreated()
    {
        UsingMph = useMph;
        indicator = Get<UiText>();
        anim = Get<AnimatedObject>();
        guiAnim = Above<GuiRectAnim>();
        MathMultiplierController.MultiplierValueChangedEvent += MultiplierValueChanged;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += CarJump;
    }

    protected override void OnFirstFrame()
    {
        if (content == null)
            content = Transform;
        canvas = Above<Canvas>();
        cam3D = CameraMove.Instance?.cam;
        Enabled = useVehiclePosOnCanvas && canvas != null;
    }

    protected override void OnDestroyed()
    {
        MathMultiplierController.MultiplierValueChangedEvent -= MultiplierValueChanged;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= CarJump;
    }

    public void MultiplierValueChanged(int oldValue, int newValue)
    {
        if (oldValue != newValue && anim != null)
            anim.Enable();
        indicator.OrNone()?.Text = AmountText.Of(newValue) + (useMph ? mphString : "");
    }

    public void CarJump() => CallLater(HideGui, HideDelay);

    public void HideGui() => guiAnim.OrNone()?.Hide();

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle || cam3D == null)
            return;
        var at = new Vector3(canvas!.WorldToCanvas(vehicle.rigid.Position, cam3D), 0);
        content!.LocalPosition = Maths.Lerp(content.LocalPosition, at + contentShift, Time.Delta * FollowRate);
    }
}
