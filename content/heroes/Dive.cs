namespace GameContent;

/// <summary>With his wings closed, a hero shoots ahead while he falls. Whoever opens them again in time gets farther than by gliding alone.</summary>
internal sealed class Dive : Component
{
    /// <summary>Metres a second, each second.</summary>
    public float push;

    private RagdollController _hero = null!;

    protected override void OnCreated() => _hero = Get<RagdollController>()!;

    protected override void LateStep()
    {
        if (GameManager.inGameplay && !PlayerInput.PointerHeld)
            _hero.SetConstantForce(new Vector3(0, 0, push * Hero.Mass));
    }
}
