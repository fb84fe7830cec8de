namespace Stage;

/// <summary>Notices when colliders move relative to their body, because an object between them was moved.</summary>
internal sealed class BodyWatch(MovingBody body) : IPoseWatcher
{
    public void PoseWritten(PoseChange change)
    {
        // Ignores movements of the object's parents. Each of them is either the body itself or is watched too.
        if (change != PoseChange.Above)
            body.Change(BodyChange.Colliders);
    }
}
