using System.Globalization;
using Palvane.Localization;

namespace Game;

/// <summary>
/// A structure in the level, made of many parts. A fast vehicle breaks through it: the parts that it hits vanish, and each one slows the
/// vehicle. If the vehicle is slow, the parts fall instead. Parts that have lost their support fall shortly after the hit.
/// </summary>
public sealed class ShutterPartsConfig : Component
{
    private const string BarName = "CompletionBar";
    private const float SpeedLeft = 0.9f;

    private static ShutterPartsConfig? _instance;

    public ShutterPart?[] sceneShutterParts = [];

    /// <summary>Speed in metres per second above which parts vanish instead of falling.</summary>
    public float hardDisableMinSpeed = 10;

    public Image? completionBar;
    public Label? completionText;

    private bool allowDisable = true;
    private bool waitForFirstCollision = true;
    private long lastUpdateCopletionBarFrameCount = -1;
    private long _supportFrame = -1;
    private bool _isBarStale;

    public static ShutterPartsConfig? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>
    /// Whether broken parts fall instead of vanishing. Reading this property has a side effect: if the parts vanish, the vehicle loses a
    /// tenth of its speed.
    /// </summary>
    public bool CurrentState
    {
        get
        {
            if (NewCarCounterManager.Instance?.CarScript?.rigid.OrNone() is not { } vehicle)
                return true;
            var velocity = vehicle.Velocity;
            if (!allowDisable || velocity.Length() <= hardDisableMinSpeed)
            {
                allowDisable = false;
                return true;
            }
            vehicle.Velocity = velocity with { X = velocity.X * SpeedLeft, Z = velocity.Z * SpeedLeft };
            return false;
        }
    }

    public bool HardDisable => !CurrentState;

    protected override IEnumerator FirstFrameRoutine()
    {
        UpdateCopletionBar();
        // Shortly after the start, breaks the parts whose supports were destroyed in earlier attempts.
        yield return Wait.Seconds(1);
        DetectUnsupportedParts(false);
    }

    public void ReportFirstCollisionWithPlayerIfNeed()
    {
        if (!waitForFirstCollision)
            return;
        waitForFirstCollision = false;
        StartRoutine(LetUnsupportedFall());
    }

    private IEnumerator LetUnsupportedFall()
    {
        yield return Wait.Seconds(0.1);
        DetectUnsupportedParts(false);
        yield return Wait.Seconds(3);
        DetectUnsupportedParts(false);
    }

    /// <summary>Breaks every part that the ground no longer supports.</summary>
    public void DetectUnsupportedParts(bool allowActivationConnectedParts)
    {
        _supportFrame = -1;
        FindSupportedParts();
        foreach (var part in sceneShutterParts)
            if (part != null && !part.isSupported)
                part.ActivateShutterPart(false, allowActivationConnectedParts);
    }

    /// <summary>Finds all parts that the ground supports, starting with the lowest. Runs at most once per frame.</summary>
    internal void FindSupportedParts()
    {
        if (_supportFrame == Time.Frame)
            return;
        _supportFrame = Time.Frame;
        foreach (var part in sceneShutterParts)
            part.OrNone()?.isSupported = false;
        bool found;
        do
        {
            found = false;
            foreach (var part in sceneShutterParts)
                if (part != null && !part.isSupported && part.IsHeld())
                    part.isSupported = found = true;
        }
        while (found);
    }

    /// <summary>Fraction of the structure that still stands.</summary>
    public float GetCompletionFactor()
    {
        if (sceneShutterParts.Length == 0)
            return 0;
        var standing = 0;
        foreach (var part in sceneShutterParts)
            if (part != null && !part.IsActivated())
                standing++;
        return (float)standing / sceneShutterParts.Length;
    }

    /// <summary>
    /// Updates the bar that shows how much of the structure still stands. If several parts break in a frame, updates it again at
    /// the end of the frame.
    /// </summary>
    public void UpdateCopletionBar()
    {
        if (lastUpdateCopletionBarFrameCount == Time.Frame)
        {
            _isBarStale = true;
            return;
        }
        lastUpdateCopletionBarFrameCount = Time.Frame;
        ShowCompletion();
    }

    protected override void LateStep()
    {
        if (!_isBarStale)
            return;
        _isBarStale = false;
        ShowCompletion();
    }

    private void ShowCompletion()
    {
        var bar = completionBar == null || completionText == null ? Search.Named(BarName) : null;
        if (completionBar == null)
            completionBar = bar?.Get<Image>();
        if (completionText == null)
            completionText = bar?.Below<Label>();
        var factor = GetCompletionFactor();
        completionBar.OrNone()?.FillAmount = factor;
        completionText.OrNone()?.SetTextDirectly(string.Create(CultureInfo.InvariantCulture, $"{Maths.Round((1 - factor) * 100)} %"));
    }
}
