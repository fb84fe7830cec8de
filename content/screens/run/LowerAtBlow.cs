namespace GameContent;

/// <summary>
/// Holds a number that stands between the coins and the level as long as the way ahead matters. From the first blow on that is
/// what the run is about: it comes down below them, where there is room, and grows.
/// </summary>
internal sealed class LowerAtBlow : Component
{
    /// <summary>How much larger, and lower on a screen that is 1920 high.</summary>
    private const float Growth = 1.4f;
    private const float Way = 146;

    // Where a target hangs behind the vehicle it stands below the gauges instead, and covers neither that nor the driver: how much
    // larger, its left edge, and how far below the upper edge of the screen its middle is.
    private const float GrowthAside = 1.05f;
    private const float Left = 42;
    private const float Down = 448;

    /// <summary>Between the gauges and the way out, above the target's balloons: a driver who is thrown out flies below the gauges.</summary>
    private static readonly Vector2 High = new(40, -217);

    /// <summary>As far down as that at the left edge where somebody is thrown: he is in the middle, before what he flies to.</summary>
    private const float BesideThrown = 320;

    /// <summary>By which it is lower still where one more gauge tells what is down.</summary>
    private const float Gauge = 78;

    private const float Rate = 24;

    /// <summary>Of what is told there, 0 for nothing: as long as it is seen, nothing else is told in the lower place.</summary>
    public Func<float> width = static () => 0;

    /// <summary>It is told while a driver may still fly.</summary>
    public bool staysHigh;

    /// <summary>Where a ball flies in his place, that is told of at the left edge.</summary>
    private static bool IsThrown => EditionSet.Thrown.HasCurrent && !EditionSet.Balls.HasCurrent;

    private RectTransform _holder = null!;
    private Vector2 _place;
    private float _half;
    private float _gauge;
    private float _part;

    public static LowerAtBlow Build(SceneObject board, string name) => Ui.Group(board, name, RunTexts.Crest).Add<LowerAtBlow>();

    protected override void OnCreated()
    {
        _holder = (RectTransform)Transform;
        _place = _holder.AnchoredPosition;
    }

    // What is told there has its width by then.
    protected override void LateStep()
    {
        var isDown = NewCarCounterManager.Instance?.CarScript is { afterJump: true } vehicle && (vehicle.braking || vehicle.isOnWaterHit || vehicle.hasReseted);
        if (isDown && _part < 0.01f)
            _gauge = Search.First<DamageCounter>(inactive: true) is null ? 0 : Gauge;
        if (width() is > 0 and var wide)
        {
            _half = wide / 2 * GrowthAside;
            if (isDown)
                RunTexts.HasRoom(RunText.Blow);
        }
        _part = Maths.Lerp(_part, isDown ? 1 : 0, Rate * Time.RealDelta);
        // Nothing hangs behind a winner any more, and there is room for it in the middle.
        var (growth, below) = !Levels.IsHere ? (IsThrown && !GameManager.win ? Aside(BesideThrown) : (Growth, _place - new Vector2(0, Way)))
            : staysHigh ? (GrowthAside, High)
            : GameManager.win ? (Growth, new Vector2(0, -Down - _gauge))
            : Aside(Down + _gauge);
        _holder.AnchoredPosition = Vector2.Lerp(_place, below, _part);
        _holder.LocalScale = new Vector3(1 + (growth - 1) * _part);
    }

    private (float Growth, Vector2 Place) Aside(float down) => (GrowthAside, new Vector2(Left + _half - ((RectTransform)_holder.Parent!).Width / 2, -down));
}
