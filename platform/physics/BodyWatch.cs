namespace Stage;

/// <summary>Notices when colliders move relative to their body, because an object between them was moved.</summary>
internal sealed class BodyWatch(MovingBody body) : IPoseWatcher
{
    public void PoseWritten(PoseChange change)
    {
        // Ignores movements of parents. They are either the body itself or have their own watcher.
        if (change != PoseChange.Above)
            body.Change(BodyChange.Colliders);
    }
}
