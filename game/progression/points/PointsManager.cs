using Utils.Localizations;
using static Game.UiTexts;

namespace Game;

/// <summary>
/// The trick points of a run: counts rolls and flips in the air, times the flight, scores speeds, distances and hits,
/// and turns all of it into coins of the run's reward.
/// </summary>
public sealed partial class PointsManager : Component
{
    private const int Types = (int)PointsType.none;
    private const int MixedHitStep = 5;

    private static PointsManager? _instance;

    public List<PointsType> notSkippablePointsTypes = [PointsType.totalDistance];

    // Text keys of the points' names, indexed by the number of the type.
    public string[] pointTypeLabelsKeys =
        ["barrel_roll", "front_flip", "back_flip", "airTime", "jump_speed", "landing_distance", "total_distance", "", "drift"];

    public float[] currentPoints = new float[Types];
    public float[] pointsToCoinsFactor = new float[Types];
    public bool[] enabledPointsType = new bool[Types];

    /// <summary>Whether the player scores points for flight time instead of drifting.</summary>
    public bool useAirTimeInsteadDrift = true;

    /// <summary>Minimum number of points for drifting or flight time. Less than this scores nothing.</summary>
    public float driftPointsThreshold = 10;

    /// <summary>Points per second of drifting or flight time.</summary>
    public float driftPointsMultiuplier = 4;

    public string stringForamt = "N0";
    public UiText? notificationTxtLabel;
    public UiText? notificationTxtValue;
    public GuiRectAnim? notificationAnim;
    public UiText? driftNotificationTxtLabel;
    public UiText? driftNotificationTxtValue;
    public GuiRectAnim? driftNotificationAnim;

    /// <summary>Labels for hits, used in turn from index 1 on.</summary>
    public HitPointAnim?[] hitNotificationAnimBuffer = [];

    private Transform? targetParent;
    private Body? targetRigid;
    private GameManager? _game;
    private int hitNotificationAnimBufferIndex;
    private bool drifting;
    private float currentDriftPoints;
    private bool addedLandingDistance;
    private bool addedTotalDistance;

    public static PointsManager? Instance => SceneSingleton.Find(ref _instance);

    private PointsType TimedType => useAirTimeInsteadDrift ? PointsType.airTime : PointsType.drift;

    private float Factor(PointsType type) => pointsToCoinsFactor[(int)type];

    private bool IsOn(PointsType type) => enabledPointsType[(int)type];

    protected override void OnFirstFrame()
    {
        if (notificationAnim != null)
            notificationAnimSpeed = notificationAnim.speed;
        if (GameManager.Instance is { } game)
        {
            _game = game;
            game.OnGameplayStart += OnGameplayStart;
            game.OnGameplayStop += OnGameplayStop;
        }
        SetText(driftNotificationTxtLabel, PointLabelString(TimedType, true));
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        if (_game == null)
            return;
        _game.OnGameplayStart -= OnGameplayStart;
        _game.OnGameplayStop -= OnGameplayStop;
    }

    private void OnGameplayStart() => addedTotalDistance = false;

    private void OnGameplayStop()
    {
        Enabled = false;
        StopAirTimePoints();
        CancelDrift();
        if (notificationAnim.OrNone() is { show: true } panel)
            panel.Hide();
    }

    public void ChangeTargetTrans(Body target)
    {
        targetRigid = target;
        targetParent = target.Transform;
    }

    /// <summary>Starts to count rolls and flips. Called at take-off.</summary>
    public void StartCheckingPoints()
    {
        if (targetParent != null)
            Enabled = true;
    }

    public string PointLabelString(PointsType pointType, bool upperCase)
    {
        var text = LocalizeString.GetLocalizeOrReplaceKey(pointTypeLabelsKeys[(int)pointType]);
        return upperCase ? text.ToUpperInvariant() : text;
    }

    public void StartAddAirTimePoints()
    {
        if (useAirTimeInsteadDrift && Enabled && IsOn(PointsType.airTime))
            drifting = true;
    }

    public void StopAirTimePoints()
    {
        if (useAirTimeInsteadDrift)
            EndPhase();
    }

    public void AddDriftPoints()
    {
        if (!useAirTimeInsteadDrift && !GameManager.liveOps && Enabled)
            drifting = true;
    }

    public void CancelDrift()
    {
        if (!useAirTimeInsteadDrift)
            EndPhase();
    }

    private void EndPhase()
    {
        if (!drifting)
            return;
        drifting = false;
        if (currentDriftPoints > driftPointsThreshold)
            AddReward(Amount.Round(currentDriftPoints * Factor(TimedType)));
        currentDriftPoints = 0;
        CancelCall(HideDriftNotification);
        CallLater(HideDriftNotification, 1);
    }

    private static void AddReward(int coins) => ResultScreenManager.Instance?.AddTotalReward(coins);

    public void AddJumpSpeedPoints(float speedInKMPH)
    {
        if (!IsOn(PointsType.jumpSpeed) || GameManager.liveOps && LiveOpsManager.IsInstanceExists)
            return;
        var coins = Score(PointsType.jumpSpeed, speedInKMPH);
        if (GameManager.liveOps)
            BonusLevelCoin.AddTotalCoins(coins);
    }

    /// <summary>Pays for the distance from take-off to the landing. Once per run.</summary>
    public void AddDistancePoints(float meters)
    {
        if (GameManager.liveOps || addedLandingDistance || !IsOn(PointsType.landingDistance))
            return;
        addedLandingDistance = true;
        Score(PointsType.landingDistance, meters);
    }

    /// <summary>Pays for the total distance of the run. Once per run.</summary>
    public void AddTotalDistancePoints(float meters)
    {
        if (GameManager.liveOps || addedTotalDistance || !IsOn(PointsType.totalDistance))
            return;
        addedTotalDistance = true;
        Score(PointsType.totalDistance, meters);
    }

    private int Score(PointsType type, float units)
    {
        var coins = Amount.Round(units * Factor(type));
        currentPoints[(int)type] = coins;
        ShowPointsNotification(type, coins);
        return coins;
    }

    public int GetCurrentTotalDistance() => Amount.Round(currentPoints[(int)PointsType.totalDistance]);

    /// <param name="points">Points for the hit, or 0 for a random number.</param>
    /// <param name="showNotifWithCoinsMultiplier">
    /// Whether the displayed number includes the bonus from the player's upgrades. The bonus itself is only paid on the result screen.
    /// </param>
    /// <param name="struck">The object that was hit, for the log.</param>
    public void ShowHitNotification(Vector3 hitPos, int points, bool showNotifWithCoinsMultiplier, SceneObject? struck = null)
    {
        if (FinishTarget.IsDone)
            return;
        var value = points > 0 ? points : Amount.Round(Factor(PointsType.hit) * Chance.Range(0.5f, 1.5f));
        if (Hit(hitPos, value, showNotifWithCoinsMultiplier, struck) && !SilentHits.HasCurrent)
            SfxManager.Instance?.PlaySound(ClipType.crashCoins, 0.4f, 1, 0, false);
    }

    public void ShowHitNotification(Vector3 hitPos, bool showNotifWithCoinsMultiplier, SceneObject? struck = null)
    {
        var value = Amount.Round(Factor(PointsType.hit)) + Chance.Range(0, 2) * MixedHitStep;
        if (Hit(hitPos, value, showNotifWithCoinsMultiplier, struck))
            SfxManager.Instance?.PlaySound(ClipType.crashCoins);
    }

    private bool Hit(Vector3 at, int value, bool showWithMultiplier, SceneObject? struck)
    {
        if (!IsOn(PointsType.hit) || !GameManager.inGameplay)
            return false;
        EventLines.Write("hit", ("object", struck.OrNone()?.Name), ("points", value));
        currentPoints[(int)PointsType.hit] += value;
        AddReward(value);
        if (GameManager.liveOps)
            BonusLevelCoin.AddTotalCoins(value);
        var shown = showWithMultiplier && CarParameterManager.Instance is not null
            ? Amount.Round((GameManager.CoinsMultiplier + 1) * value)
            : value;
        ShowAt(at, shown);
        return true;
    }

    private void ShowAt(Vector3 at, int value)
    {
        if (hitNotificationAnimBuffer.Length < 2 || GameManager.Instance is not { } game)
            return;
        if (++hitNotificationAnimBufferIndex >= hitNotificationAnimBuffer.Length)
            hitNotificationAnimBufferIndex = 1;
        var place = game.GetWorldToCanvasPosition(at).xy();
        hitNotificationAnimBuffer[hitNotificationAnimBufferIndex].OrNone()?.Show(place, Written(value), false, false);
    }
}
