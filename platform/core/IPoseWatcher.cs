namespace Stage;

/// <summary>
/// Is notified when an object is moved, turned or scaled. If a parent moves several times, only the first move is reported until the
/// object's pose is read again.
/// </summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
