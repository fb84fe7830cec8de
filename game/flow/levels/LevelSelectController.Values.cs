using System.Globalization;

namespace Game;

// Values of the current level for other subsystems. In the bonus scene, some still come from the current normal level.
public sealed partial class LevelSelectController
{
    private LevelSettings Entry => levelParameters[CurrentSelectedLevelIndex];

    public bool IsCarLightsEnabled => Entry.enableCarLights;

    public bool MovingTarget => Entry.movingTarget;

    public bool UseCameraFovTargetCurve => Entry.useFovTargetCurve;

    public Curve CameraFovTargetCurve => Entry.fovTargetCurve;

    public bool UseInputAngularVelocity => Entry.useInputAngularVelocity;

    public float InputAngularVelocitySpeed => Entry.inputAngularVelocitySpeed;

    public float InputAngularVelocityLimit => Entry.inputAngularVelocityLimit;

    public float InputMaxRot => Entry.inputMaxRot;

    public bool FreezeRotationAtJump => CurrentSelectedLevel.freezeRotationAtJump;

    public float FreezeRotationDelay => CurrentSelectedLevel.freezeRotationDelay;

    public int PredefinedEngineLevel => CurrentSelectedLevel.predefinedEngineLevel;

    public int PredefinedBoostLevel => CurrentSelectedLevel.predefinedBoostLevel;

    public float RotateAfterFreezeFactor
    {
        get
        {
            var level = CurrentSelectedLevel;
            return level.useWideRotateAfterFreezeFactor && NewCarCounterManager.Instance?.ItsWideVehicle() == true
                ? level.wideRotateAfterFreezeFactor
                : level.rotateAfterFreezeFactor;
        }
    }

    public bool IsForcedVehicle =>
        !string.IsNullOrEmpty(levelParameters[0].forcedHero) || !string.IsNullOrEmpty(CurrentSelectedLevel.forcedHero);

    public string?[] ForcedVehicleNames =>
        _forcedVehicleNames ??= Array.ConvertAll(levelParameters, static level => level.forcedHero);

    public string GetForcedVehicleNameByLevel(int index) =>
        (uint)index < levelParameters.Length ? levelParameters[index].forcedHero ?? "" : "";

    public Sprite? ComingSoonSprite => comingSoonSprite.OrNone();

    public Sprite? GetCurrentLevelSprite() => Entry.sprite;

    public Sprite? GetNextLevelSprite()
    {
        var next = CurrentSelectedLevelIndex + 1;
        if (loopLevels)
            next %= levelParameters.Length;
        return next < levelParameters.Length ? levelParameters[next].sprite : comingSoonSprite;
    }

    public float GetUpBoostScaleFactor() => Entry.upBoostScaleFactor;

    public float GetResultBarScaleForCurrentLevel() => CurrentSelectedLevel.progressBarScale;

    public float UpgradeMultiplierPerLevel(float level) => CurrentSelectedLevel.allUpgradesMultiplier.At(level);

    public float GetLevelCompletedFactor(float dist) => dist / currentLevelFinishDistance;

    public bool CanDisableCameraAutorotation(float dist) =>
        GetLevelCompletedFactor(dist) > currentDisableAutorotationCameraFactor;

    /// <summary>
    /// Reads the remote values that change the boost and the coins of the first levels, in percent. A list with an invalid number is
    /// ignored.
    /// </summary>
    private void ReadLevelSettingsRemoteValues()
    {
        if (_readLevelSettingsRemoteValuesState)
            return;
        _readLevelSettingsRemoteValuesState = true;
        var suffix = IsTestDevice() ? "_TEST" : "";
        ReadMultipliers("BOOST_MULTIPLIER_PERCENTAGES" + suffix, static (level, value) => level.boostMultiplierPerLevel = value);
        ReadMultipliers("COINS_MULTIPLIER_PERCENTAGES" + suffix, static (level, value) => level.coinBonusMultiplierPerLevel = value);
    }

    private bool IsTestDevice()
    {
        var devices = RemoteValue.GetSplitParameters(SplitChar, RemotePrefix + "DEVICES_TEST", "", EDITOR_deviceTestValue);
        var own = DeviceFacts.DeviceName.ToLowerInvariant();
        return Array.Exists(devices, device => own.Contains(device.ToLowerInvariant(), StringComparison.Ordinal));
    }

    private void ReadMultipliers(string key, Action<LevelSettings, float> apply)
    {
        var percentages = RemoteValue.GetSplitParameters(SplitChar, RemotePrefix + key, "");
        var values = new float[Math.Min(levelParameters.Length, percentages.Length)];
        for (var i = 0; i < values.Length; i++)
        {
            if (!float.TryParse(percentages[i], NumberStyles.Any, CultureInfo.InvariantCulture, out values[i]))
                return;
        }
        for (var i = 0; i < values.Length; i++)
            apply(levelParameters[i], values[i] / 100);
    }
}
