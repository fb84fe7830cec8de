/*
 * Picks a new world angle from 0 to 360 degrees for each chosen axis, once, on the first frame;
 * the other axes keep their angles.
 */
namespace Game;

/// <summary>Gives its object a random rotation at the start.</summary>
public sealed class SetRandomRotation : Component
{
    public bool randomX;
    public bool randomY = true;
    public bool randomZ;

    protected override void OnFirstFrame()
    {
        var euler = Transform.Euler;
        Transform.Euler = new Vector3(Turn(randomX, euler.X), Turn(randomY, euler.Y), Turn(randomZ, euler.Z));
    }

    private static float Turn(bool random, float current) => random ? Chance.Range(0, 360) : current;
}
