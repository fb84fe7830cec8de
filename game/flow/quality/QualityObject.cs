namespace Game;

/// <summary>Shows an object in only one graphics quality, high or low. Can hide the whole object or only its renderer.</summary>
public sealed class QualityObject : Component
{
    public bool affectOnRendererInsteadOfSceneObject;
    public bool enableOnlyIfHQ = true;

    /// <summary>Shows the object only in low quality. Has priority over <see cref="enableOnlyIfHQ"/>.</summary>
    public bool enableOnlyIfLQ;

    private Renderer? rend;

    protected override void OnFirstFrame()
    {
        QualityManager.QualityChangeEvent += UpdateSceneObjectActive;
        if (affectOnRendererInsteadOfSceneObject)
            rend = Get<Renderer>();
        UpdateSceneObjectActive(QualityManager.Instance?.HqEnabled ?? QualityManager.HqEnabledStatic);
    }

    protected override void OnDestroyed() => QualityManager.QualityChangeEvent -= UpdateSceneObjectActive;

    public void UpdateSceneObjectActive(bool highQualityEnabled)
    {
        if (!enableOnlyIfHQ && !enableOnlyIfLQ)
            return;
        var shown = enableOnlyIfLQ ? !highQualityEnabled : highQualityEnabled;
        if (!affectOnRendererInsteadOfSceneObject)
            Object.SetActive(shown);
        else if (rend != null)
            rend.Enabled = shown;
    }
}
