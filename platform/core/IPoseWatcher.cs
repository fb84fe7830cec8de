namespace Stage;

/// <summary>
/// Is notified at once when a pose is set. Changes of a parent are reported only once, until the watcher reads the pose again.
/// </summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
