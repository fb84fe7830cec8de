namespace Game;

/// <summary>A section of the slope along which the range and speed of the steering gradually change.</summary>
public sealed class RigidMoveCustomArea : SelectedCarListener
{
    /// <summary>How far the player may steer to each side at the end of this section of the slope, in metres.</summary>
    public float endMoveRangeMinMax = 9;

    /// <summary>Multiplies the steering speed at the end of this section of the slope.</summary>
    public float endSpeedMultiplier = 1;
    public Transform? startRangeArea;
    public Transform? endRangeArea;

    private RearWheelDrive? rwd;
    private RigidMoveOnInput? moveInput;
    private bool isRangeChanging;
    private float defaultMoveRangeMinMax;
    private float defaultSpeedMultiplier;

    /// <summary>Whether the vehicle is in a section in which its steering range changes.</summary>
    public static bool IsActive { get; private set; }

    protected override void OnFirstFrame()
    {
        IsActive = false;
        Enabled = false;
        base.OnFirstFrame();
    }

    protected override void OnDestroyed()
    {
        IsActive = false;
        base.OnDestroyed();
    }

    public override void SelectedCar(CarSettings car)
    {
        rwd = CurrentCar;
        moveInput = rwd.OrNone()?.Get<RigidMoveOnInput>();
        Enabled = moveInput != null && startRangeArea != null && endRangeArea != null;
    }

    public void StartChangeRange()
    {
        if (moveInput == null)
            return;
        defaultMoveRangeMinMax = moveInput.moveRangeMinMax;
        defaultSpeedMultiplier = moveInput.globalMoveSpeedMultiplier;
        isRangeChanging = IsActive = true;
    }

    public void EndChangeRange()
    {
        SetRange(1);
        isRangeChanging = IsActive = Enabled = false;
    }

    protected override void FrameStep()
    {
        if (rwd == null)
            return;
        var z = rwd.Transform.Position.Z;
        var start = startRangeArea!.Position.Z;
        var end = endRangeArea!.Position.Z;
        if (!isRangeChanging && z >= start)
            StartChangeRange();
        if (!isRangeChanging)
            return;
        if (z > end)
            EndChangeRange();
        else
            SetRange(Maths.InverseLerp(start, end, z));
    }

    private void SetRange(float part)
    {
        if (moveInput == null)
            return;
        moveInput.moveRangeMinMax = Maths.Lerp(defaultMoveRangeMinMax, endMoveRangeMinMax, part);
        moveInput.globalMoveSpeedMultiplier = Maths.Lerp(defaultSpeedMultiplier, endSpeedMultiplier, part);
    }
}
