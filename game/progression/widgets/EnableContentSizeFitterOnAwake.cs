namespace Game;

/// <summary>Updates the layout of a panel each time it appears, and hides the title of an empty section.</summary>
public sealed class EnableContentSizeFitterOnAwake : Component
{
    public bool refreshOnEnable;

    /// <summary>Title of the section, hidden when the section is empty.</summary>
    public SceneObject? titleObject;

    private ContentSizeFitter? CSF;
    private LayoutGroup? LG;

    protected override void OnCreated()
    {
        CSF = Get<ContentSizeFitter>();
        LG = Get<LayoutGroup>();
        SetState(true);
    }

    protected override void OnEnabled()
    {
        StartRoutine(Refresh());
        CheckParentChilds();
    }

    private IEnumerator Refresh()
    {
        if (!refreshOnEnable)
            yield break;
        SetState(false);
        yield return null;
        SetState(true);
    }

    public void SetState(bool state)
    {
        CSF.OrNone()?.Enabled = state;
        LG.OrNone()?.Enabled = state;
    }

    public void CheckParentChilds()
    {
        if (titleObject == null || titleObject.Parent is not { } section)
            return;
        var hasContent = false;
        foreach (var member in section.Transform.Children)
            hasContent |= member.Object != titleObject && member.Object.ActiveSelf;
        titleObject.SetActive(hasContent);
    }
}
