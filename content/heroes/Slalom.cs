namespace GameContent;

/// <summary>He flies between the flags of a slalom, which gives him speed.</summary>
internal sealed class Slalom : Trick
{
    public override string Hint => "fly_between_flags";

    public void Pass() => Learn();
}
