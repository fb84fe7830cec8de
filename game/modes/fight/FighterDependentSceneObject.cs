namespace Game;

/// <summary>Visible only with one skin of the player's fighter.</summary>
public sealed class FighterDependentSceneObject : Component
{
    public FighterController.Skin enableWithSkin;

    private FighterController? playerFighter;

    protected override void OnEnabled()
    {
        if (FighterController.FindPlayer() is { } found)
            playerFighter = found;
        if (playerFighter != null && playerFighter.fighterSkin != enableWithSkin)
            Object.SetActive(false);
    }
}
