using System.Text.RegularExpressions;
using Palvane;
using Palvane.CrossPromo;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>
/// Buttons for testers. A drag through the corners of the screen in a certain order shows them, and the same drag hides them.
/// </summary>
public sealed partial class TesterGUI : Component
{
    private const string Placement = "DefaultRewardedVideo";
    private const float ButtonWidth = 0.2f * Screen.Width;
    private const float ButtonHeight = 0.1f * Screen.Height;

    private static readonly string[] Codes = ["TL", "BL", "TR", "BR"];

    // The buttons for testers. Positions are fractions of the screen's size, measured from the upper left corner.
    private static readonly (float Column, float Row, string Label, Action<TesterGUI> Action)[] Buttons =
    [
        (0, 0, "Show Video", static _ => Quorvex.ShowRewarded(Placement)),
        (0.2f, 0, "Show Interstitial", static _ => Quorvex.ShowInterstitial(Placement)),
        (0.4f, 0, "Show Banner", static _ => Quorvex.ShowBanner()),
        (0.6f, 0, "Hide Banner", static _ => Quorvex.HideBanner()),
        (0.8f, 0, "Exit Tester Mode", static panel => panel.HideTesterGUI()),
        (0, 0.1f, "Firebase Log Event", static _ => LogTestEvent()),
        (0.2f, 0.1f, "Firebase Fetch RemoteConfig", static _ => Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfig()),
        (0.8f, 0.1f, "CRASH TEST", static _ => Crash()),
        (0, 0.2f, "IronSource integration test", static _ => IronSourceProvider.ValidateIntegration()),
        (0, 0.3f, "IronSource Testu Suite", static _ => IronSourceProvider.LaunchTestSuite()),
        (0.8f, 0.3f, "Show FPS", static _ => Quorvex.ShowFPSCounter(0.8f, 0.75f)),
        (0.8f, 0.4f, "Hide FPS", static _ => Quorvex.HideFPSCounter()),
    ];

    /// <summary>Whether the component detects the drag and draws the buttons.</summary>
    public bool EnableGUI = true;

    /// <summary>
    /// The corners through which testers have to drag, in order. The first letter means up (U or T) or down (D or B), the second one left
    /// (L) or right (R).
    /// </summary>
    public string Sequence = "UR;DL;UL;DR;UL";

    /// <summary>Size of a corner, as a fraction of the screen's width and height.</summary>
    public float CornerSize = 0.2f;

    public bool Hidden = true;

    private readonly List<string> inputSequence = [];
    private ScreenCorner lastCorner = ScreenCorner.None;
    private string[] sequenceArray = [];
    private string waterfallsSource = "";
    private bool initialized;

    public void ShowTesterGUI()
    {
        Hidden = false;
        Initialize();
    }

    public void HideTesterGUI() => Hidden = true;

    protected override void OnFirstFrame()
    {
        sequenceArray = ParseSequence(Sequence);
        waterfallsSource =
            Core.Config?.GetDeserializedPropertyTree<CrossPromoConfigNode>(CrossPromoConfigNode.NodeKey).OrNone()?.waterfallsSource ?? "";
    }

    protected override void OnDisabled() => HideTesterGUI();

    protected override void FrameStep()
    {
        if (!EnableGUI)
            return;
        if (PlayerInput.PointerDown)
            ResetTracking();
        else if (PlayerInput.PointerHeld)
            Track(PlayerInput.PointerPosition);
    }

    protected override void ScreenPass()
    {
        if (!EnableGUI || Hidden)
            return;
        foreach (var (column, row, label, action) in Buttons)
            if (ScreenButtons.Button(column * Screen.Width, row * Screen.Height, ButtonWidth, ButtonHeight, label))
                action(this);
        ScreenButtons.Button(0, 0.5f * Screen.Height, Screen.Width, ButtonHeight, waterfallsSource);
    }

    [GeneratedRegex("(TL;|TR;|BL;|BR;)+")]
    private static partial Regex Corners();

    /// <summary>Splits a sequence of screen corners at its separators. Returns an empty array if the sequence is invalid.</summary>
    private static string[] ParseSequence(string sequence)
    {
        var text = (sequence.EndsWith(';') ? sequence : sequence + ";").ToUpperInvariant()
            .Replace("UL", "TL").Replace("DL", "BL").Replace("DR", "BR").Replace("UR", "TR");
        var match = Corners().Match(text);
        if (match.Success && match.Length == text.Length)
            return text[..^1].Split(';');
        EngineLog.Error(match.Success
            ? "Sequence is invalid. Not possible to unlock screen with this sequence."
            : "Sequence is empty! You must enter a sequence!");
        return [];
    }

    private ScreenCorner CornerAt(Vector2 point)
    {
        var x = point.X / Screen.Width;
        var y = point.Y / Screen.Height;
        if (x > CornerSize && x < 1 - CornerSize || y > CornerSize && y < 1 - CornerSize)
            return ScreenCorner.None;
        return x <= CornerSize
            ? y >= 1 - CornerSize ? ScreenCorner.TopLeft : ScreenCorner.BottomLeft
            : y >= 1 - CornerSize ? ScreenCorner.TopRight : ScreenCorner.BottomRight;
    }

    private void ResetTracking()
    {
        inputSequence.Clear();
        lastCorner = ScreenCorner.None;
    }

    private void Track(Vector2 point)
    {
        var corner = CornerAt(point);
        if (corner == lastCorner)
            return;
        lastCorner = corner;
        if (corner != ScreenCorner.None)
            inputSequence.Add(Codes[(int)corner]);
        CheckSequence();
    }

    /// <summary>Compares the last corners that the finger has passed with the required sequence. Earlier corners are ignored.</summary>
    private void CheckSequence()
    {
        var before = inputSequence.Count - sequenceArray.Length;
        if (sequenceArray.Length == 0 || before < 0)
            return;
        inputSequence.RemoveRange(0, before);
        if (!inputSequence.SequenceEqual(sequenceArray))
            return;
        ResetTracking();
        if (Hidden)
            ShowTesterGUI();
        else
            HideTesterGUI();
    }

    private void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        Quorvex.VideoSuccessEvent += static () => EngineLog.Info("TestQuorvex :: VideoSuccessEvent");
        Quorvex.VideoFailEvent += static () => EngineLog.Info("TestQuorvex :: VideoFailEvent");
        Quorvex.VideoCancelEvent += static () => EngineLog.Info("TestQuorvex :: VideoCancelEvent");
        Quorvex.VideoDisplayEvent += static () => EngineLog.Info("TestQuorvex :: VideoDisplayEvent");
        Quorvex.VideoClickEvent += static () => EngineLog.Info("TestQuorvex :: VideoClickEvent");
        Quorvex.InterstitialCloseEvent += static () => EngineLog.Info("TestQuorvex :: InterstitialCloseEvent");
        Quorvex.InterstitialDisplayEvent += static () => EngineLog.Info("TestQuorvex :: InterstitialDisplayEvent");
        Quorvex.InterstitialClickEvent += static () => EngineLog.Info("TestQuorvex :: InterstitialClickEvent");
        Quorvex.InterstitialFailEvent += static () => EngineLog.Info("TestQuorvex :: InterstitialFailEvent");
        Quorvex.BannerDisplayEvent += static () => EngineLog.Info("TestQuorvex :: BannerDisplayEvent");
    }

    private static void LogTestEvent() =>
        Core.GetService<IFirebaseService>()
            ?.LogEvent(
                "testEvent",
                new Dictionary<string, object?>
                {
                    ["keyA"] = 1f,
                    ["keyB"] = "val2",
                    ["keyC"] = 15,
                }
            );

    /// <summary>Makes the program crash and write a crash report, by an exception on a separate thread, which is never caught.</summary>
    private static void Crash() => new Thread(static () => throw new InvalidOperationException("This is a test crash, ignore.")).Start();
}
