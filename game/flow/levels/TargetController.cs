namespace Game;

/// <summary>Moves the target to another position in extreme mode, or each time the player has completed all levels.</summary>
public sealed class TargetController : Component
{
    public bool changeTargetOnGameLoop = true;
    public bool changeTargetOnExtremeMode;

    /// <summary>Whether the target stays at the last position in the list, instead of starting again with the first.</summary>
    public bool useLastTargetInsteadLoop;

    public Transform? target;

    /// <summary>
    /// Whether the target gets the same parent object and the same local coordinates as the marker for its position. Otherwise, only the
    /// marker's world coordinates are copied.
    /// </summary>
    public bool useParentAndLocalPos;

    public List<Transform> targetSettings = [];

    protected override void OnCreated()
    {
        if (changeTargetOnGameLoop)
        {
            LoadSettings(LevelSelectController.Instance?.TotalLoopCount ?? 0);
        }
        else if (changeTargetOnExtremeMode)
        {
            if (ExtremeModeController.Instance is { } mode)
                mode.OnModeChange += HandleExtrmeModeChange;
            HandleExtrmeModeChange();
        }
    }

    protected override void OnDestroyed()
    {
        if (ExtremeModeController.Instance is { } mode)
            mode.OnModeChange -= HandleExtrmeModeChange;
    }

    public void HandleExtrmeModeChange() => LoadSettings(ExtremeModeController.IsExtreme ? 1 : 0);

    public void LoadSettings(int index)
    {
        if (target == null || targetSettings.Count == 0)
            return;
        var count = targetSettings.Count;
        var pose = targetSettings[useLastTargetInsteadLoop ? Math.Min(index, count - 1) : index % count];
        CopyPose(pose, target);
    }

    /// <summary>Stores the target's current position and rotation under the given index. For level builders.</summary>
    public void SaveSettings(int index)
    {
        if (target == null)
            return;
        if (index >= targetSettings.Count)
        {
            var made = new SceneObject("target " + index, Object);
            targetSettings.Add(made.Transform);
            index = targetSettings.Count - 1;
        }
        CopyPose(target, targetSettings[index]);
    }

    private void CopyPose(Transform from, Transform to)
    {
        if (useParentAndLocalPos)
        {
            to.SetParent(from.Parent, keepWorld: false);
            to.LocalPosition = from.LocalPosition;
            to.LocalRotation = from.LocalRotation;
        }
        else
        {
            to.SetPose(from.Position, from.Rotation);
        }
        to.LocalScale = from.LocalScale;
    }
}
