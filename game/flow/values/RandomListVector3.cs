namespace Game;

/// <summary>Several ranges of vectors. <see cref="Range"/> returns a random vector from one of them.</summary>
public sealed class RandomListVector3
{
    public List<RandomVector3> randoms = [];

    public RandomListVector3()
    {
    }

    public RandomListVector3(List<RandomVector3> randoms) => this.randoms = randoms;

    public bool CanUse => randoms.Count > 0;

    public Vector3 Range => CanUse ? randoms[Chance.Range(0, randoms.Count)].Range : Vector3.Zero;
}
