namespace Stage;

/// <summary>Notices when colliders move relative to their body, because an object between the two in the object tree was moved.</summary>
internal sealed class BodyWatch(MovingBody body) : IPoseWatcher
{
    public void PoseWritten(PoseChange change)
    {
        // Ignores movements of the watched object's parents. Each parent is either the body itself or is watched too.
        if (change != PoseChange.Above)
            body.Change(BodyChange.Colliders);
    }
}
