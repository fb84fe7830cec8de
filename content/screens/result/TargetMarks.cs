namespace GameContent;

/// <summary>Shows a check mark for each target of the level that has been hit.</summary>
internal sealed class TargetMarks : Component
{
    public SceneObject[] hit = [];

    protected override void OnCreated() => LevelVariants.OnLevelVariantStart += Show;

    protected override void OnDestroyed() => LevelVariants.OnLevelVariantStart -= Show;

    private void Show(int current, int count)
    {
        for (var i = 0; i < hit.Length; i++)
            hit[i].SetActive(i < current);
    }
}
