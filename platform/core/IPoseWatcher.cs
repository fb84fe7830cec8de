namespace Stage;

/// <summary>Told at once when somebody writes a pose. Until the watcher reads the pose, changes from above are told once.</summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
