namespace Game;

/// <summary>The variants of a level: different layouts, of which only one is active.</summary>
public sealed class LevelVariants : BehaviourSingleton<LevelVariants>
{
    private const int NotRead = -1;

    /// <summary>The variants are the children of this object, starting with the first variant.</summary>
    public Transform? variantParent;

    public bool TEST_VARIANT;

    private int _variantCount = NotRead;
    private int _currentVariant = NotRead;

    /// <summary>Raised when a variant starts, with its index and the number of variants.</summary>
    public static event Action<int, int>? OnLevelVariantStart;

    public int VariantCount
    {
        get
        {
            if (_variantCount == NotRead)
                _variantCount = variantParent.OrNone()?.ChildCount ?? 0;
            return _variantCount;
        }
    }

    /// <summary>
    /// Index of the current variant. A stored index that is too high is reduced, because an update may have removed variants.
    /// </summary>
    public int CurrentVariant
    {
        get
        {
            if (_currentVariant == NotRead)
                _currentVariant = Maths.Clamp(LevelSelectController.Instance?.CurrentVariantIndex ?? 0, 0, VariantCount - 1);
            return _currentVariant;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (var i = 0; i < VariantCount; i++)
            variantParent!.Child(i).Object.SetActive(i == CurrentVariant);
    }

    protected override void OnFirstFrame() => OnLevelVariantStart?.Invoke(CurrentVariant, VariantCount);
}
