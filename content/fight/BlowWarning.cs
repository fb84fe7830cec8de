namespace GameContent;

/// <summary>Over the opponent, where everybody looks: as long as he draws back, the arrow gives way to a warning.</summary>
internal sealed class BlowWarning : Component
{
    public FighterController opponent = null!;
    public SceneObject sign = null!;
    public MeshRenderer arrow = null!;

    protected override void FrameStep()
    {
        var isSeen = GameManager.inGameplay && DrawingBack.IsSeen(opponent);
        if (isSeen != sign.ActiveSelf)
            sign.SetActive(isSeen);
        arrow.Enabled = !isSeen;
    }
}
