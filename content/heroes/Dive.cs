namespace GameContent;

/// <summary>With his arms at his sides, a hero shoots ahead while he falls. Whoever opens them again in time gets farther than by gliding alone.</summary>
internal sealed class Dive : Trick
{
    /// <summary>Metres a second, each second.</summary>
    private const float Push = 11;

    /// <summary>Seconds of a dive that is meant.</summary>
    private const float Least = 0.4f;

    private float _dived;

    public override string Hint => "let_go_to_dive";

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || PlayerInput.PointerHeld)
            return;
        Flier.SetConstantForce(new Vector3(0, 0, Push * Hero.Mass));
        if (Flier.IsSteered && (_dived += Time.Delta) >= Least)
            Learn();
    }
}
