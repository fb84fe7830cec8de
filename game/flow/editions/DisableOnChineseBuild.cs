namespace Game;

/// <summary>Shows and hides objects depending on whether this is a Chinese edition.</summary>
public sealed class DisableOnChineseBuild : Component
{
    public bool disableThisObject = true;
    public SceneObject?[] disableObjects = [];
    public SceneObject?[] enableObjects = [];

    protected override void OnCreated()
    {
        var isChinese = MultiProjectTypeConfig.ItsChineseBuild;
        if (disableThisObject && isChinese)
            Object.SetActive(false);
        disableObjects.SetActive(!isChinese);
        enableObjects.SetActive(isChinese);
    }
}
