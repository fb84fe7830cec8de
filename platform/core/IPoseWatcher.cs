namespace Stage;

/// <summary>Hears at once when a pose is written. Changes from above are reported once, until the watcher reads the pose again.</summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
