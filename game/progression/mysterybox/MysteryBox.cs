using System.Globalization;

namespace Game;

/// <summary>The box on the play menu that fills with every video the player watches.</summary>
public sealed class MysteryBox : BehaviourSingleton<MysteryBox>
{
    public const string CounterStringFormat = "{0}/{1}";

    private const string VideosKey = "MysteryVideoIndex";
    private const string BoxesKey = "MysteryVideoCollected";

    /// <summary>Number of videos needed for each box. Every box needs more than the previous one.</summary>
    private static readonly int[] chunksPerVideoCollected = [3, 4, 5, 6, 7, 8, 9, 10];

    /// <summary>
    /// Padding at both ends of the row that shows the videos. The first value is for the player's first box, the second for his second box,
    /// and so on. Later boxes need more videos, which leaves less room for padding.
    /// </summary>
    private static readonly int[] paddingPerVideoCollected = [48, 42, 36, 30, 18, 12, 6, 0];

    public LayoutGroup? chunksLayoutGroup;
    public SceneObject?[] chunksEnableParents = [];
    public Image?[] chunksEnableImages = [];
    public UiText? counterTxt;

    /// <summary>Objects that are visible when the box can be opened.</summary>
    public SceneObject?[] collectContentObjects = [];

    public SceneObject?[] chunksContentObjects = [];
    public AnimatedObject? infoAnim;

    /// <summary>Whether a press on the box offers a video. Otherwise it shows an explanation.</summary>
    public bool canShowVideo;

    private static int VideoIndex
    {
        get => Preferences.Get(VideosKey, 0);
        set => Preferences.Set(VideosKey, value);
    }

    private static int BoxesOpened
    {
        get => Preferences.Get(BoxesKey, 0);
        set => Preferences.Set(BoxesKey, value);
    }

    private static int clampedVideoCollectedIndex => Math.Clamp(BoxesOpened, 0, chunksPerVideoCollected.Length - 1);

    /// <summary>Number of videos that the current box needs. Reading it also adjusts the margins of the row of video icons.</summary>
    public int chunksPerVideoCount
    {
        get
        {
            if (chunksLayoutGroup != null)
            {
                float padding = paddingPerVideoCollected[clampedVideoCollectedIndex];
                chunksLayoutGroup.Padding = chunksLayoutGroup.Padding with { Left = padding, Right = padding };
            }
            return VideosNeeded;
        }
    }

    internal static int VideosNeeded => chunksPerVideoCollected[clampedVideoCollectedIndex];

    protected override void OnCreated()
    {
        base.OnCreated();
        MysteryBoxPanel.OnShowEvent += PanelShown;
        MysteryBoxPanel.OnCloseEvent += PanelClosed;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        CheckMysteryReward();
    }

    protected override void OnDestroyed()
    {
        MysteryBoxPanel.OnShowEvent -= PanelShown;
        MysteryBoxPanel.OnCloseEvent -= PanelClosed;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
    }

    private void BoardShow(Board board)
    {
        if (board == Board.playMenu)
            CheckMysteryReward();
    }

    public void CheckMysteryReward()
    {
        var needed = chunksPerVideoCount;
        var watched = VideoIndex;
        UiTexts.SetText(counterTxt, CounterText(watched, needed));
        for (var i = 0; i < chunksEnableImages.Length; i++)
        {
            if (i < chunksEnableParents.Length)
                chunksEnableParents[i].OrNone()?.SetActive(i < needed);
            chunksEnableImages[i].OrNone()?.Enabled = i < watched;
        }
        collectContentObjects.SetActive(watched >= needed);
        chunksContentObjects.SetActive(watched < needed);
    }

    internal static string CounterText(int watched, int needed) =>
        string.Format(CultureInfo.InvariantCulture, CounterStringFormat, watched, needed);

    public void VideoWatchedWithSuccess()
    {
        VideoIndex++;
        if (BoardManager.Instance is { CurrentBoard: Board.playMenu })
            CheckMysteryReward();
    }

    public void ShowVideo()
    {
        if (canShowVideo)
            QvPluginsBinding.Instance?.ShowVideo(BonusType.mystery_box);
        else
            ShowInfo();
    }

    public void ShowInfo() => infoAnim.OrNone()?.Enable();

    public void OpenMysteryBox() => MysteryBoxPanel.Instance?.ShowPanel();

    // Count the box as opened when its content is given to the player: a vehicle when the panel opens, coins when it closes.
    private static void PanelShown(bool itsCoinsReward)
    {
        if (!itsCoinsReward)
            CountBox();
    }

    private void PanelClosed(bool itsCoinsReward)
    {
        if (itsCoinsReward)
            CountBox();
        VideoIndex = 0;
        CheckMysteryReward();
    }

    private static void CountBox()
    {
        VideoIndex = 0;
        EventManager.LogVideoBoxCollected(++BoxesOpened);
    }
}
