namespace Game;

// Variants: a level can have several layouts that must be won one after another.
public sealed partial class LevelSelectController
{
    private const string CurrentVariantKey = "currentVariantID_{0}";
    private const string UnlockedVariantKey = "unlockedVariantID_{0}";
    private const int VariantNotRead = -999;

    /// <summary>Selects a random variant of the level after the next reload of the main scene.</summary>
    public static bool SetRandomVariantAtReload;

    public static bool CanSetRandomVariantAtReload;

    private int _variant = VariantNotRead;
    private int _unlockedVariant = NotRead;

    /// <summary>Index of the current variant of the level, or -1 if the loaded level has no variants.</summary>
    public int CurrentVariantIndex
    {
        get
        {
            if (_variant != VariantNotRead)
                return _variant;
            // The result isn't cached, because the level may still be loading.
            if (LevelVariants.Instance is not { } variants)
                return -1;
            if (CanSetRandomVariantAtReload)
            {
                CanSetRandomVariantAtReload = false;
                return _variant = Chance.Range(0, variants.VariantCount);
            }
            return _variant = Preferences.Get(Key(CurrentVariantKey, CurrentSelectedLevelPrefsID), 0);
        }
        set
        {
            if (_variant == value)
                return;
            _variant = value;
            Preferences.Set(Key(CurrentVariantKey, CurrentSelectedLevelPrefsID), value);
        }
    }

    public int UnlockedVariantIndex
    {
        get
        {
            if (_unlockedVariant == NotRead)
                _unlockedVariant = Preferences.Get(Key(UnlockedVariantKey, CurrentSelectedLevelPrefsID), 0);
            return _unlockedVariant;
        }
        set
        {
            if (UnlockedVariantIndex == value)
                return;
            _unlockedVariant = value;
            Preferences.Set(Key(UnlockedVariantKey, CurrentSelectedLevelPrefsID), value);
        }
    }

    /// <summary>Selects the next variant. Levels without variants do not change.</summary>
    public void SetNextVariantIndex()
    {
        if (LevelVariants.Instance is { VariantCount: > 0 } variants)
            CurrentVariantIndex = (CurrentVariantIndex + 1) % variants.VariantCount;
    }

    public bool IsAllUnlocked(bool includeVariants)
    {
        for (var i = 0; i < levelParameters.Length; i++)
            if (!IsLevelUnlocked(i))
                return false;
        return !includeVariants || LevelVariants.Instance is not { } variants || variants.VariantCount == UnlockedVariantIndex + 1;
    }

    /// <summary>
    /// Selects what the player gets after a win: the next variant of the level, or the next level if this was the last variant. If
    /// everything is unlocked, a random level is selected. Returns whether a level was unlocked. Only for levels with variants.
    /// </summary>
    public bool UnlockNextLevelVariant()
    {
        if (!loopLevels && IsAllUnlocked(includeVariants: true))
        {
            ClearAttemptsPerLevel();
            SetRandomVariantAtReload = true;
            SetCurrentLevel(Chance.Range(0, levelParameters.Length));
            return false;
        }
        var next = CurrentVariantIndex + 1;
        if (next < LevelVariants.Instance!.VariantCount)
        {
            CurrentVariantIndex = next;
            UnlockedVariantIndex = next;
            return false;
        }
        ClearAttemptsPerLevel();
        var level = CurrentSelectedLevelIndex + 1;
        var unlocked = UnlockLevel(level);
        SetCurrentLevel(level);
        return unlocked;
    }

    private void ClearVariants()
    {
        foreach (var level in levelParameters)
        {
            Preferences.Set(Key(CurrentVariantKey, level.prefsID), 0);
            Preferences.Set(Key(UnlockedVariantKey, level.prefsID), 0);
        }
    }

    /// <summary>Resets the variants, because another level has its own.</summary>
    private void ForgetVariants()
    {
        _variant = VariantNotRead;
        _unlockedVariant = NotRead;
    }

    private static void PassRandomVariantOn()
    {
        if (!SetRandomVariantAtReload)
            return;
        SetRandomVariantAtReload = false;
        CanSetRandomVariantAtReload = true;
    }
}
