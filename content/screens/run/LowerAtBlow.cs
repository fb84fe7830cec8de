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

    private const float Rate = 14;

    /// <summary>What is told there: as long as it is seen, nothing else is told in the lower place.</summary>
    public Func<bool> isSeen = static () => false;

    private RectTransform _holder = null!;
    private Vector2 _place;
    private float _part;

    public static LowerAtBlow Build(SceneObject board, string name) => Ui.Group(board, name, RunTexts.Crest).Add<LowerAtBlow>();

    protected override void OnCreated()
    {
        _holder = (RectTransform)Transform;
        _place = _holder.AnchoredPosition;
    }

    protected override void FrameStep()
    {
        var isDown = NewCarCounterManager.Instance?.CarScript is { afterJump: true } vehicle && (vehicle.braking || vehicle.isOnWaterHit || vehicle.hasReseted);
        if (isDown && isSeen())
            RunTexts.HasRoom(RunText.Blow);
        _part = Maths.Lerp(_part, isDown ? 1 : 0, Rate * Time.RealDelta);
        _holder.AnchoredPosition = _place - new Vector2(0, Way * _part);
        _holder.LocalScale = new Vector3(1 + (Growth - 1) * _part);
    }
}
