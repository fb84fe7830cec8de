namespace Game;

/// <summary>
/// Makes rocks fall from the sky and puts them back afterwards. The rocks are the 2D bodies below this object. Each keeps its random size,
/// mass and speed.
/// </summary>
public sealed class MeteorStorm : Component
{
    private const float AngularDrag = 0.01f;

    /// <summary>Direction in which all rocks fall. Its length is a factor of their speed.</summary>
    public Vector2 addDirectionDir = new(-1, -1);

    /// <summary>Minimum and maximum speed of a rock, in metres per second.</summary>
    public Vector2 directionForceMultiplier = new(25, 50);

    /// <summary>Minimum and maximum rotation speed of a rock.</summary>
    public Vector2 rotationForceMultiplier = new(50, 100);

    /// <summary>Minimum and maximum scale of a rock.</summary>
    public Vector2 meteorSizeValues = new(2, 5);

    /// <summary>Minimum and maximum weight of a rock, in kilograms.</summary>
    public Vector2 meteorMassValues = new(50, 350);

    private Meteor[] meteors = [];

    protected override void OnFirstFrame()
    {
        meteors =
        [
            .. AllBelow<Body2D>()
                .Select(static body => new Meteor(
                    body,
                    Chance.Value,
                    new Vector2(body.Transform.LocalPosition.X, body.Transform.LocalPosition.Y),
                    body.Transform.LocalRotation
                )),
        ];
        foreach (var meteor in meteors)
        {
            var size = At(meteorSizeValues, meteor.Factor);
            meteor.Body.Transform.LocalScale = new Vector3(size, size, 0);
            meteor.Body.Mass = At(meteorMassValues, meteor.Factor);
            meteor.Body.AngularDrag = AngularDrag;
            meteor.Body.Kinematic = true;
        }
    }

    public void StartRain()
    {
        foreach (var (body, factor, _, _) in meteors)
        {
            if (body == null)
                continue;
            body.Kinematic = false;
            body.Velocity = addDirectionDir * DirectionForceMultiplier(factor);
            body.AngularVelocity = Chance.Value >= 0.5f ? RotationForceMultiplier(factor) : -RotationForceMultiplier(factor);
        }
    }

    public void Revert()
    {
        foreach (var (body, _, position, rotation) in meteors)
        {
            if (body == null)
                continue;
            // Making the body kinematic also stops its movement.
            body.Kinematic = true;
            body.Transform.LocalPosition = new Vector3(position, 0);
            body.Transform.LocalRotation = rotation;
        }
    }

    public float DirectionForceMultiplier(float factor) => At(directionForceMultiplier, factor);

    public float RotationForceMultiplier(float factor) => At(rotationForceMultiplier, factor);

    private static float At(Vector2 range, float factor) => Maths.Lerp(range.X, range.Y, factor);

    private readonly record struct Meteor(Body2D Body, float Factor, Vector2 Position, Quaternion Rotation);
}
