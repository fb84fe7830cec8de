namespace GameContent;

/// <summary>The distance is not seen until there is one: on the slope a large "0 m" would lie over the vehicle.</summary>
internal sealed class FirstMetre : Component
{
    /// <summary>In a row with its unit.</summary>
    public UiText text = null!;

    /// <summary>Stands in its place until then.</summary>
    public LevelAimNote before = null!;

    private bool _isTold;
    private bool _givesWay;

    private SceneObject Row => text.Object.Parent!;

    protected override void OnFirstFrame() => Row.SetActive(false);

    protected override void FrameStep()
    {
        if (text.Text is "" or "0")
            return;
        _isTold = true;
        Row.SetActive(!_givesWay);
        before.End();
        Enabled = false;
    }

    /// <summary>As long as a lesson stands in its place.</summary>
    public void GiveWay(bool isToLesson)
    {
        _givesWay = isToLesson;
        Row.SetActive(_isTold && !isToLesson);
    }
}
