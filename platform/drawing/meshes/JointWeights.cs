namespace Stage;

/// <summary>The joints that move a vertex. The weights add up to 1.</summary>
public readonly record struct JointWeights(
    int Joint0,
    float Weight0,
    int Joint1 = 0,
    float Weight1 = 0,
    int Joint2 = 0,
    float Weight2 = 0,
    int Joint3 = 0,
    float Weight3 = 0
)
{
    public static JointWeights Rigid(int joint) => new(joint, 1);
}
