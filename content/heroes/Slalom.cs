namespace GameContent;

/// <summary>The trick of wingsuit pilots: flying between the flags of a slalom gate, which makes them faster.</summary>
internal sealed class Slalom : Trick
{
    public override string Hint => "fly_between_flags";

    public void Pass() => Learn();
}
