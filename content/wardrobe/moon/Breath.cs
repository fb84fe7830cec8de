namespace GameContent;

/// <summary>Once his pack is empty, an astronaut needs what hangs on his way.</summary>
internal sealed class Breath : Trick
{
    /// <summary>Seconds that it takes to read why.</summary>
    private const float Read = 0.6f;

    private Jets _jets = null!;

    public override string Hint => "catch_bottles";

    public override bool IsPossible => Flier.isAloft && _jets.IsEmpty;

    protected override void OnFirstFrame() => _jets = Get<Jets>()!;

    public void Take()
    {
        if (Told > Read)
            Learn();
    }
}
