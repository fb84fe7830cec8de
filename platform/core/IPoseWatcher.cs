namespace Stage;

/// <summary>
/// Is notified when an object is moved, turned or scaled. A parent's move is only reported if the pose was read after the previous change.
/// </summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
