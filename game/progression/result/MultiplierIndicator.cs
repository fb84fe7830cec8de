using System.Globalization;

namespace Game;

/// <summary>
/// A gauge on screens that offer to multiply a reward for a video. A pointer moves over a row of multipliers until the player stops it. In
/// some scenes the gauge looks like a blender or a train. It then moves over the row only once and stops on its own.
/// </summary>
public sealed partial class MultiplierIndicator : Component
{
    private const float ArrivedDistance = 0.05f;
    private const float SettleRate = 8;
    private const float GradualRate = 0.25f;
    private const int NoReward = -1;

    /// <summary>How many times multiplier gauges have been started since the special multiplier was last offered.</summary>
    private static int specialMultiplierAttempt;

    private bool started;
    private int lastTypeID = -1;
    private float animSpeed = 1;
    private bool isSpecialMultiplier;
    private int currentRewardValue = NoReward;
    private double tmpRewardValue = NoReward;
    private Vector3 indicatorMovePos;
    private Routine? _settling;

    public static event Action<int>? MultiplierTypeChangedEvent;

    /// <summary>Position of the pointer in its cycle, 0 to 1. When the gauge starts again, the pointer continues from here.</summary>
    public float positionFactor { get; private set; }

    /// <summary>Index of the multiplier at which the gauge's pointer is.</summary>
    public int powerMultiplierIndex { get; private set; }

    /// <summary>Speed of the gauge: 0 switches it off, 1 is slow and 3 is fastest.</summary>
    public int MultiplierTypeID => multiplierTypeID;

    public bool IsSpecialMultiplier => isSpecialMultiplier;

    public int CurrentPowerIndex { get => powerMultiplierIndex; set => powerMultiplierIndex = InValues(value); }

    public float PositionNormalized => positionFactor;

    /// <summary>Speed of the pointer at its position, in cycles per second.</summary>
    public float TotalAnimationSpeed => animSpeed * globalAnimSpeed * animSpeedMultiplierCurve.At(positionFactor);

    public int GetCurrentMultiplier() => multiplierValues.Length == 0 ? 1 : multiplierValues[InValues(powerMultiplierIndex)];

    private int InValues(int index) => Maths.Clamp(index, 0, Math.Max(0, multiplierValues.Length - 1));

    private void ReadIndex()
    {
        // A gauge in the form of a train sets the multiplier itself.
        if (train != null)
            return;
        var at = useSimplePositionToPowerIndexConversion ? indicatorMoveCurve.At(positionFactor)
            : useSimpleRotationToPowerIndexConversion ? indicatorRotateCurve.At(positionFactor)
            : positionFactor;
        powerMultiplierIndex = InValues(Maths.Round(powerMultiplierIndexCurve.At(at)));
    }

    protected override void OnFirstFrame() => FirstStart();

    protected override void OnDestroyed() => QvPluginsBinding.InitializationEvent -= Initialise;

    private void FirstStart()
    {
        if (started)
            return;
        started = true;
        if (indicatorMoveTrans != null)
            indicatorMovePos = indicatorMoveTrans.LocalPosition;
        if (indicatorBlenderTrans != null)
            indicatorMovePos = indicatorBlenderTrans.LocalPosition;
        if (indicatorImagesParent != null)
            _fan = [.. indicatorImagesParent.AllBelow<Image>(inactive: true)];
        for (var i = 0; i < multiplierTexts.Length; i++)
        {
            if (multiplierTexts.Length != multiplierValues.Length)
                SetEnabled(multiplierTexts[i], false);
            else
                ShowValue(i);
        }
        inputBlockers.SetActive(false);
        enableOnSpecialMultiplier.SetActive(false);
        disableOnSpecialMultiplier.SetActive(false);
        ApplyType();
        QvPluginsBinding.WhenReady(Initialise);
        Enabled = false;
    }

    private void ShowValue(int index)
    {
        if (index < multiplierTexts.Length && multiplierTexts[index].OrNone() is { } text)
            text.Text = string.Create(CultureInfo.InvariantCulture, $"X{multiplierValues[index]}");
    }

    private void Initialise()
    {
        QvPluginsBinding.InitializationEvent -= Initialise;
        multiplierTypeID = RemoteValue.GetParameter("_GAME_END_MULTIPLIER_TYPE", multiplierTypeID);
        specialMultiplierInterval = RemoteValue.GetParameter("_GAME_END_SPECIAL_MULTIPLIER_INTERVAL", specialMultiplierInterval);
        specialMultiplierValue = RemoteValue.GetParameter("_GAME_END_SPECIAL_MULTIPLIER_VALUE", specialMultiplierValue);
        if (
            multiplierTexts.Length > 0
            && specialMultiplierInterval >= 1
            && multiplierValues.Length > 0
            && specialMultiplierValue > multiplierValues[^1]
        )
        {
            isSpecialMultiplier = ++specialMultiplierAttempt % specialMultiplierInterval == 0;
            if (isSpecialMultiplier)
            {
                specialMultiplierAttempt = 0;
                multiplierValues = [.. multiplierValues[..^1], specialMultiplierValue];
                ShowValue(multiplierValues.Length - 1);
            }
        }
        enableOnSpecialMultiplier.SetActive(isSpecialMultiplier);
        disableOnSpecialMultiplier.SetActive(!isSpecialMultiplier);
        ApplyType();
        MultiplierTypeChangedEvent?.Invoke(multiplierTypeID);
        blenderStoped = false;
    }

    private void ApplyType()
    {
        if (multiplierTypeID == lastTypeID)
            return;
        lastTypeID = multiplierTypeID;
        if (multiplierTypeID is < 0 or > 3)
            return;
        animSpeed = multiplierTypeID switch { 1 => 0.33f, 2 => 0.5f, 3 => 0.75f, _ => animSpeed };
        var isOn = multiplierTypeID > 0;
        foreach (var behaviour in behaviours)
            SetEnabled(behaviour, !isOn);
        defaultObjects.SetActive(!isOn);
        indicatorObjects.SetActive(isOn);
    }

    /// <summary>Starts the pointer for a reward that can be multiplied.</summary>
    public void StartCounter(int rewardValue)
    {
        currentRewardValue = rewardValue;
        StartCounter(false);
    }

    public void StartCounter() => StartCounter(false);

    public void StartCounter(bool isContinueAfterVideoFail)
    {
        if (isContinueAfterVideoFail && dontRestartAnimationAfterCancelOrFailRV)
        {
            DisableInputBlockers();
            return;
        }
        FirstStart();
        if (multiplierTypeID <= 0)
            return;
        StopRoutine(_settling);
        ShowChosen(false);
        DisableInputBlockers();
        foreach (var anim in animationsToEnabledWithMultiplierAnim)
            anim.OrNone()?.Enable();
        ReadIndex();
        ShowReward();
        // Make the gauge write the multiplied amount again, because the screen may have replaced it with the plain amount.
        _writtenReward = NoReward;
        Enabled = true;
    }

    /// <summary>
    /// Stops the pointer. The screen then takes no input until the player has watched the video that multiplies the reward.
    /// </summary>
    public void StopCounter(bool playIndexAnim)
    {
        if (multiplierTypeID <= 0)
            return;
        StopRoutine(_settling);
        // Move the pointer to the middle of the selected multiplier, but only if the gauge is visible. After a video, the gauge is hidden.
        _settling = Object.Active ? StartRoutine(Settle()) : null;
        ShowChosen(playIndexAnim);
        if (indicatorBlenderTrans != null)
            blender.OrNone()?.StopMixer();
        BackButtonHandler.IsWaitingScreen = true;
        inputBlockers.SetActive(true);
        foreach (var anim in animationsToEnabledWithMultiplierAnim)
            anim.OrNone()?.Disable();
        Enabled = false;
        StopMachine();
        if (graduallyChangeRewardValueText)
            ShowRewardAtOnce();
    }

    public void DisableInputBlockers()
    {
        if (multiplierTypeID <= 0)
            return;
        BackButtonHandler.IsWaitingScreen = false;
        inputBlockers.SetActive(false);
    }

    private void ShowChosen(bool chosen)
    {
        for (var i = 0; i < multiplierAnims.Length; i++)
        {
            if (multiplierAnims[i].OrNone() is not { } anim)
                continue;
            if (!chosen)
                anim.SetStartPosition();
            else
                anim.speed = multiplierAnimNormalSpeed;
            if (chosen && i == powerMultiplierIndex)
                anim.Enable();
        }
        foreach (var item in collectAnims)
        {
            if (chosen)
                item.OrNone()?.Enable();
            else
                item.OrNone()?.SetStartPosition();
        }
    }

    /// <summary>
    /// Moves the pointer to the middle of the selected multiplier, or of the next one if the pointer is already on the way there.
    /// </summary>
    private IEnumerator Settle()
    {
        var mover = indicatorMoveTrans.OrNone() ?? indicatorBlenderTrans.OrNone();
        if (mover is null || multiplierValues.Length == 0 || indicatorMoveFinallyPos.Length != multiplierValues.Length)
            yield break;
        var at = indicatorMoveFinallyUseY ? mover.LocalPosition.Y : mover.LocalPosition.X;
        if (!indicatorMoveFinallyOnlyCenter)
            powerMultiplierIndex = NearestInWay(at);
        var target = indicatorMoveFinallyPos[powerMultiplierIndex];
        while (Math.Abs(at - target) > ArrivedDistance)
        {
            at = Maths.Lerp(at, target, Time.Delta * SettleRate);
            Place(mover, at);
            yield return null;
        }
        Place(mover, target);
    }

    private int NearestInWay(float at)
    {
        var index = powerMultiplierIndex;
        var target = indicatorMoveFinallyPos[index];
        if (positionFactor >= 0.5f)
            return index > 0 && at < target + (indicatorMoveFinallyPos[index - 1] - target) * 0.25f ? index - 1 : index;
        return index < multiplierValues.Length - 1 && target + (indicatorMoveFinallyPos[index + 1] - target) * 0.25f < at
            ? index + 1
            : index;
    }

    private void Place(Transform mover, float at)
    {
        if (indicatorMoveFinallyUseY)
            indicatorMovePos.Y = at;
        else
            indicatorMovePos.X = at;
        mover.LocalPosition = indicatorMovePos;
    }

    private static void SetEnabled(Component? component, bool on)
    {
        component.OrNone()?.Enabled = on;
    }
}
