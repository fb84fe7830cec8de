namespace GameContent;

/// <summary>Shows a check mark for each target of the level that has been hit.</summary>
internal sealed class TargetMarks : Component
{
    public SceneObject[] hit = [];

    protected override void OnCreated()
    {
        LevelVariants.OnLevelVariantStart += Show;
        // The result screen creates its marks only after the level has started.
        if (LevelVariants.Instance is { } targets)
            Show(targets.CurrentVariant, targets.VariantCount);
    }

    protected override void OnDestroyed() => LevelVariants.OnLevelVariantStart -= Show;

    private void Show(int current, int count)
    {
        for (var i = 0; i < hit.Length; i++)
            hit[i].SetActive(i < current);
    }
}
