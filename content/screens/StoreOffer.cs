namespace GameContent;

/// <summary>
/// A store item that players get for watching a video or for a ticket. While neither is available, the item says that it will be back
/// later.
/// </summary>
internal sealed class StoreOffer : Component
{
    /// <summary>Time between two checks whether a video or a ticket is available, in seconds.</summary>
    private const double CheckInterval = 1;

    public BonusType reason;
    public Button button = null!;
    public SceneObject free = null!;
    public SceneObject later = null!;

    private double _next;

    protected override void FrameStep()
    {
        if (BoardManager.Instance is not { CurrentBoard: Board.coinsStore })
        {
            _next = 0;
            return;
        }
        if (!Time.Reached(Time.RealNow, _next))
            return;
        _next = Time.RealNow + CheckInterval;
        var isPayable = VideoOffer.IsPayable(reason);
        button.Interactable = isPayable;
        free.SetActive(isPayable);
        later.SetActive(!isPayable);
    }
}
