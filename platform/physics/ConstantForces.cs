/*
 * Pushes each entered ConstantForce; changing Running during the loop would throw.
 */
namespace Stage;

internal static class ConstantForces
{
    public static readonly List<ConstantForce> Running = [];

    public static void Push()
    {
        foreach (var force in Running)
            force.Push();
    }
}
