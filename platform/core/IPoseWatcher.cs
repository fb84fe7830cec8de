namespace Stage;

/// <summary>
/// Is notified when an object is moved, turned or scaled. A change of the object's parent is only reported if the object's pose has been
/// read since the last change.
/// </summary>
internal interface IPoseWatcher
{
    void PoseWritten(PoseChange change);
}
