namespace Stage;

/// <summary>
/// Is notified when an object is moved, turned or scaled. After any change, moves of a parent are not reported until the object's pose has
/// been read.
/// </summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
