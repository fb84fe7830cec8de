namespace GameContent;

/// <summary>Hides the distance while it is zero. Otherwise a large "0 m" would cover the vehicle while it is still on the slope.</summary>
internal sealed class DistanceWhenMoving : Component
{
    /// <summary>The number of metres. Its parent object also contains the unit.</summary>
    public UiText text = null!;

    /// <summary>The note that is shown in place of the distance until the vehicle has left the slope.</summary>
    public LevelAimNote before = null!;

    private bool _hasDistance;
    private bool _isHidden;

    private SceneObject Row => text.Object.Parent!;

    protected override void OnFirstFrame() => Row.SetActive(false);

    protected override void FrameStep()
    {
        if (text.Text is "" or "0")
            return;
        _hasDistance = true;
        Row.SetActive(!_isHidden);
        before.End();
        Enabled = false;
    }

    /// <summary>Hides the distance while a lesson is shown in the same place.</summary>
    public void MakeRoom(bool isToLesson)
    {
        _isHidden = isToLesson;
        Row.SetActive(_hasDistance && !isToLesson);
    }
}
