namespace GameContent;

/// <summary>What only this hero can do in the air, besides flying where the finger leads him.</summary>
internal abstract class Trick : Component
{
    /// <summary>The text that tells how.</summary>
    public abstract string Hint { get; }

    /// <summary>Done in this flight: nobody has to be told any more.</summary>
    public bool IsDone { get; protected set; }

    protected RagdollController Flier { get; private set; } = null!;

    protected Body Body { get; private set; } = null!;

    protected override void OnCreated() => (Flier, Body) = (Get<RagdollController>()!, Get<Body>()!);
}
