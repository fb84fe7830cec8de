namespace Stage;

/// <summary>Watches the transforms between a body and its colliders.</summary>
internal sealed class BodyWatch(MovingBody body) : IPoseWatcher
{
    public void PoseWritten(PoseChange change)
    {
        // What moves above is either the body itself or has a watcher of its own.
        if (change != PoseChange.Above)
            body.Change(BodyChange.Colliders);
    }
}
