namespace Game;

/// <summary>An object that is visible only when the player's fighter has a certain skin.</summary>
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
