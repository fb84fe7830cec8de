namespace Game;

/// <summary>Turns the upgrades of the current level into the strength and looks of the player's fighter.</summary>
public sealed class FighterParameters : FighterLimits
{
    public SkinnedMeshRenderer[] skinnedMesh = [];

    /// <summary>Weight of the first blend shape at the lowest upgrade level, in percent.</summary>
    public float minBlend0;

    /// <summary>Weight of the first blend shape at the highest upgrade level, in percent.</summary>
    public float maxBlend0;

    /// <summary>Weight of the second blend shape at the lowest upgrade level, in percent.</summary>
    public float minBlend1;

    /// <summary>Weight of the second blend shape at the highest upgrade level, in percent.</summary>
    public float maxBlend1;
    public Transform? transToScale;

    /// <summary>Size of the fighter at the lowest upgrade level, as a factor.</summary>
    public float minHeightScale = 1;

    /// <summary>Size of the fighter at the highest upgrade level, as a factor.</summary>
    public float maxHeightScale = 1;

    private float currentMuscleFactor = -1;
    private float currentHeightFactor = -1;

    /// <summary>Progress of the engine upgrades, which make the fighter more muscular.</summary>
    public float muscleFactor { get; private set; }

    /// <summary>Progress of the tire upgrades, which make the fighter taller.</summary>
    public float heightFactor { get; private set; }

    public float HP => Maths.Lerp(minHP, maxHP, heightFactor);

    public float HitPower => Maths.Lerp(minHitPower, maxHitPower, muscleFactor);

    /// <summary>Seconds between two strikes.</summary>
    public float hitInterval => Maths.Lerp(maxHitInterval, minHitInterval, muscleFactor);

    public float UpgradesMultipliedFactor => muscleFactor * heightFactor;

    protected override void OnCreated() => StartRoutine(SetUp());

    private IEnumerator SetUp()
    {
        do
            yield return Wait.EndOfFrame;
        while (NewCarCounterManager.Instance is null || CarParameterManager.Instance is null);
        InitParameters();
        FollowUpgrades();
        var dodge = Maths.Lerp(maxOpponentAutoDodge, minOpponentAutoDodge, (muscleFactor + heightFactor) / 2);
        var fighter = Get<FighterController>();
        while (fighter?.targetOpponent == null)
            yield return Wait.EndOfFrame;
        fighter.targetOpponent.autoDodgeChance = dodge;
    }

    public void InitParameters()
    {
        if (GlobalPlayerFighterParameters.Instance is { } global)
            TakeLimits(global);
    }

    /// <summary>Updates the fighter's looks as soon as the player buys an upgrade on the menu. Stops when the run starts.</summary>
    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
            Enabled = false;
        else
            FollowUpgrades();
    }

    private void FollowUpgrades()
    {
        if (CarParameterManager.Instance is not { } upgrades || GlobalPlayerFighterParameters.Instance is not { } global)
            return;
        float full = global.GetCurrentMaxUpgradeIndex();
        muscleFactor = Maths.Clamp01(upgrades.engineUpgradeIndexPerLevel / full);
        heightFactor = Maths.Clamp01(upgrades.tiresUpgradeIndexPerLevel / full);
        SetMuscle(muscleFactor);
        SetHeight(heightFactor);
    }

    public void SetMuscle(float factor)
    {
        if (factor == currentMuscleFactor)
            return;
        currentMuscleFactor = factor;
        foreach (var skin in skinnedMesh)
        {
            skin.SetWeight(0, Maths.Lerp(minBlend0, maxBlend0, factor));
            skin.SetWeight(1, Maths.Lerp(minBlend1, maxBlend1, factor));
        }
    }

    public void SetHeight(float factor)
    {
        if (factor == currentHeightFactor)
            return;
        currentHeightFactor = factor;
        transToScale.OrNone()?.LocalScale = new Vector3(Maths.Lerp(minHeightScale, maxHeightScale, factor));
    }
}
