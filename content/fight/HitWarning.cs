namespace GameContent;

/// <summary>Replaces the arrow above the opponent with a warning sign while he winds up for a hit.</summary>
internal sealed class HitWarning : Component
{
    public FighterController opponent = null!;
    public SceneObject sign = null!;
    public MeshRenderer arrow = null!;

    protected override void FrameStep()
    {
        var isWindingUp = GameManager.inGameplay && HitWindUp.IsVisible(opponent);
        if (isWindingUp != sign.ActiveSelf)
            sign.SetActive(isWindingUp);
        arrow.Enabled = !isWindingUp;
    }
}
