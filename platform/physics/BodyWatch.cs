namespace Stage;

/// <summary>Watches the transforms between a body and its colliders.</summary>
internal sealed class BodyWatch(MovingBody body) : IPoseWatcher
{
    public void PoseWritten(PoseChange change)
    {
        // Ignores movements of parents, which are either the body itself or have their own watcher.
        if (change != PoseChange.Above)
            body.Change(BodyChange.Colliders);
    }
}
