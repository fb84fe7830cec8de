namespace Game;

/// <summary>A loose part of a wagon: it falls off when something solid touches it during a run.</summary>
public sealed class WagonPart : Component
{
    /// <summary>Whether objects that touch this part before the run are ignored from then on, because they belong to the wagon.</summary>
    public bool firstTriggerEnter = true;

    protected override void OnFirstFrame()
    {
        if (Get<Collider>() is { } own)
            own.IsTrigger = true;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.IsTrigger || Get<Collider>() is not { } own)
            return;
        if (firstTriggerEnter && !GameManager.inGameplay)
        {
            PhysicsWorld.Ignore(own, other);
            return;
        }
        own.IsTrigger = false;
        if (Get<Body>() is { } body)
            body.Kinematic = false;
        Transform.SetParent(null);
    }
}
