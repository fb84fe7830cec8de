/*
 * Fades two barriers in as the vehicle nears the edge of its steering range. SelectedCar shows
 * them only for a vehicle that has a RigidMoveOnInput, and FrameStep then turns the vehicle's X
 * position into an opacity for each side. Enabled follows the visibility, so FrameStep rests while
 * the barriers are hidden. Braking or the end of the game hides them until SelectedCar or Show
 * brings them back.
 */
namespace Game;

/// <summary>Barriers at both ends of the steering range. They become visible when the vehicle comes near.</summary>
public sealed class RigidMoveBarrier : SelectedCarListener
{
    public Color barrierColor = new(0, 1, 1, 1);

    /// <summary>Opacity of the barrier, depending on how close the vehicle is to it (1 is closest).</summary>
    public Curve alphaCurve = Curve.Line(0, 0, 1, 1);

    public Transform? leftBarrier;
    public Transform? rightBarrier;

    private List<SpriteRenderer> leftSprites = [];
    private List<SpriteRenderer> rightSprites = [];
    private List<LineRenderer> leftLines = [];
    private List<LineRenderer> rightLines = [];
    private RearWheelDrive? rwd;

    public bool isShowed { get; private set; }

    protected override void OnCreated()
    {
        if (leftBarrier != null)
        {
            // Collected once, so renderers that are added later don't fade.
            leftSprites = leftBarrier.AllBelow<SpriteRenderer>(inactive: true);
            leftLines = leftBarrier.AllBelow<LineRenderer>(inactive: true);
        }
        if (rightBarrier != null)
        {
            rightSprites = rightBarrier.AllBelow<SpriteRenderer>(inactive: true);
            rightLines = rightBarrier.AllBelow<LineRenderer>(inactive: true);
        }
    }

    protected override void OnFirstFrame()
    {
        Hide();
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += Hide;
        base.OnFirstFrame();
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= Hide;
        base.OnDestroyed();
    }

    public override void SelectedCar(CarSettings car)
    {
        rwd = CurrentCar;
        SetShowed(rwd != null && rwd.Get<RigidMoveOnInput>() is not null);
    }

    public void Show() => SetShowed(true);

    public void Hide() => SetShowed(false);

    private void SetShowed(bool state)
    {
        Enabled = isShowed = state;
        // Resets both sides to factor 0, so that a barrier doesn't reappear with the opacity of
        // its last use.
        SetSpritesAlpha(0, left: true);
        SetSpritesAlpha(0, left: false);
        leftBarrier.OrNone()?.Object.SetActive(state);
        rightBarrier.OrNone()?.Object.SetActive(state);
    }

    public void UpdateBarrierPositions(float range)
    {
        // The barriers lie symmetrically around world X = 0. FrameStep divides by these positions,
        // so the range must not be 0.
        if (leftBarrier != null)
            leftBarrier.Position = leftBarrier.Position with { X = -range };
        if (rightBarrier != null)
            rightBarrier.Position = rightBarrier.Position with { X = range };
    }

    public void SetSpritesAlpha(float factor, bool left)
    {
        // Overwrites the alpha set in barrierColor, so the curve alone decides the opacity.
        barrierColor.A = alphaCurve.At(factor);
        foreach (var sprite in left ? leftSprites : rightSprites)
            sprite.Color = barrierColor;
        foreach (var line in left ? leftLines : rightLines)
            line.StartColor = line.EndColor = barrierColor;
    }

    protected override void FrameStep()
    {
        if (rwd == null)
            return;
        if (rwd.braking)
        {
            Hide();
            return;
        }
        var x = RearWheelDrive.WorldPos.X;
        if (leftBarrier != null)
            SetSpritesAlpha(x / leftBarrier.Position.X, left: true);
        if (rightBarrier != null)
            SetSpritesAlpha(x / rightBarrier.Position.X, left: false);
    }
}
