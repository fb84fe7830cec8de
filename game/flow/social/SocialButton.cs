namespace Game;

/// <summary>Opens the game's page on a social network. Hidden if there is no such page.</summary>
public sealed class SocialButton : Component
{
    public SocialTypeEnum socialType = SocialTypeEnum.NONE;

    /// <summary>Whether the button's parent object is shown and hidden, instead of only the button.</summary>
    public bool setParentObjectState = true;

    public SceneObject? customParentObject;

    protected override void OnFirstFrame()
    {
        Get<Button>()?.OnClick.Add(ButtonClicked);
        if (SocialController.IsReady)
            SocialIsReady();
        else
            SocialController.IsReadyEvent += SocialIsReady;
    }

    protected override void OnDestroyed() => SocialController.IsReadyEvent -= SocialIsReady;

    public void ButtonClicked() => SocialController.Instance?.ShowSocial(socialType);

    private void SocialIsReady()
    {
        SocialController.IsReadyEvent -= SocialIsReady;
        var shown = SocialController.Instance?.GetButtonState(socialType) ?? false;
        var target = customParentObject.OrNone() ?? (setParentObjectState ? Object.Parent : Object);
        target.OrNone()?.SetActive(shown);
    }
}
