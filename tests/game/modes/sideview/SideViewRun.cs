/*
 * Supplies the side-view tests with a started run and with the objects in it. Start creates the
 * upgrade settings before it calls the build callback, and removes gravity from each level, so
 * bodies stay where a test puts them. The other methods are meant for that callback. AddCar puts
 * the player's controller on the bodies from AddBodies; the slingshot tests call AddBodies
 * themselves because their cars need another controller.
 */
using Game.Tests.Flow;

namespace Game.Tests.SideView;

/// <summary>A run of a side-view edition with small cars in empty space, without gravity.</summary>
internal static class SideViewRun
{
    public const float Limit = 90;

    public static FlowRun Start(Action<SceneBuilder> build, MultiProjectTypeEnum edition = MultiProjectTypeEnum.Farrowen)
    {
        var run = new FlowRun(
            edition,
            s =>
            {
                var upgrades = s.Object("Upgrades").Add<Car2DParameters>();
                // Constant curves give the same value at each upgrade level, so no result depends
                // on the level that the car has.
                upgrades.priceCurve = Curve.Constant(100);
                upgrades.parameterBoostPowerCurve = Curve.Constant(0.2f);
                upgrades.parameterBoostTimeCurve = Curve.Constant(0.5f);
                upgrades.parameterSpeedCurve = upgrades.parameterTorqueCurve = Curve.Constant(1000);
                upgrades.timeScaleCurve = Curve.Constant(1);
                upgrades.vehicleAngularSpeed = 4;
                upgrades.vehicleAngularLimit = Limit;
                build(s);
            },
            static levels =>
            {
                foreach (var level in levels.levelParameters)
                    level.gravity = 0;
            });
        return run.Start();
    }

    public static CarController AddCar(SceneBuilder s, Vector2 at)
    {
        var (hull, front, back) = AddBodies(s, s.Object("Car", at: new Vector3(at, 0)));
        var car = hull.Add<CarController>();
        car.frontwheel = front;
        car.backwheel = back;
        return car;
    }

    public static (SceneObject Hull, WheelJoint2D Front, WheelJoint2D Back) AddBodies(SceneBuilder s, SceneObject holder)
    {
        // The hull weighs 100 and the wheels 0.5 each, so the wheels hardly slow it. Without
        // angular drag, a spin stays as it was set.
        var hull = Put(s, "Hull", holder, Vector2.Zero, new Vector2(4, 1), "car2D");
        hull.Get<Body2D>()!.Mass = 100;
        hull.Get<Body2D>()!.AngularDrag = 0;
        return (hull, AddWheel(s, hull, holder, 1.4f), AddWheel(s, hull, holder, -1.4f));
    }

    private static WheelJoint2D AddWheel(SceneBuilder s, SceneObject hull, SceneObject holder, float x)
    {
        // The wheel is the hull's sibling, and only the joint ties them together. The anchor
        // equals the wheel's position because the hull sits at the holder's origin.
        var wheel = s.Object("Wheel", holder, new Vector3(x, -0.8f, 0));
        wheel.Layer = Layers.Index("car2D");
        wheel.Add<CircleCollider2D>().Radius = 0.4f;
        wheel.Add<WheelCollisions>();
        var joint = hull.Add<WheelJoint2D>();
        joint.ConnectedBody = wheel.Add<Body2D>();
        joint.ConnectedBody.Mass = 0.5f;
        joint.Anchor = new Vector2(x, -0.8f);
        return joint;
    }

    public static SceneObject Put(SceneBuilder s, string name, SceneObject? parent, Vector2 at, Vector2 size, string layer = "Default")
    {
        var thing = s.Object(name, parent, new Vector3(at, 0));
        thing.Layer = Layers.Index(layer);
        thing.Add<BoxCollider2D>().Size = size;
        thing.Add<Body2D>();
        return thing;
    }
}
