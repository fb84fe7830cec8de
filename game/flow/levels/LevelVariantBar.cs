namespace Game;

/// <summary>Shows the level's targets in a row on the result screen. When all are reached, the next level follows.</summary>
public sealed class LevelVariantBar : Component
{
    private const float AtOnce = 0.001f;

    public Image?[] levelImages = [];

    /// <summary>One animation for each variant of the level. It plays when the variant's target is reached.</summary>
    public AnimatedObject?[] targetAnims = [];

    public bool isLevelDone { get; private set; }

    public int currentVariantIndex { get; private set; } = -1;

    public void Init(bool isDone, int levelVariantIndex)
    {
        var next = LevelSelectController.Instance?.GetNextLevelSprite();
        foreach (var image in levelImages)
            image.OrNone()?.Sprite = next;
        isLevelDone = isDone;
        var isLast = levelVariantIndex == targetAnims.Length - 1;
        currentVariantIndex = isLast && !isDone ? levelVariantIndex - 1 : levelVariantIndex;
        for (var i = 0; i < targetAnims.Length; i++)
        {
            if (i < currentVariantIndex)
                targetAnims[i].OrNone()?.SetEndPosition();
            else
                targetAnims[i].OrNone()?.SetStartPosition();
        }
    }

    /// <summary>Fills the bar up to the given progress, 0 to 1.</summary>
    public void Init(bool isDone, float progress01)
    {
        var reached = 0;
        while (reached + 1 < targetAnims.Length && (float)(reached + 1) / targetAnims.Length <= progress01)
            reached++;
        Init(isDone, reached);
    }

    public void Show() => ShowDeleyed();

    public void Show(float delay)
    {
        if (delay > AtOnce)
            CallLater(ShowDeleyed, delay);
        else
            ShowDeleyed();
    }

    public void ShowDeleyed()
    {
        if ((uint)currentVariantIndex < targetAnims.Length)
            targetAnims[currentVariantIndex].OrNone()?.Enable();
    }
}
