namespace GameContent;

/// <summary>What the store pays for a video. While there is neither a video nor a ticket it says that it comes back.</summary>
internal sealed class StoreOffer : Component
{
    private const double Pause = 1;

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
        _next = Time.RealNow + Pause;
        var isPayable = VideoOffer.IsPayable(reason);
        button.Interactable = isPayable;
        free.SetActive(isPayable);
        later.SetActive(!isPayable);
    }
}
