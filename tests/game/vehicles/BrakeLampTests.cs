namespace Game.Tests.Vehicles;

public class BrakeLampTests
{
    [Fact]
    public void Brake_lamps_return_to_their_own_colour_after_a_reload_while_braking()
    {
        using var run = FreshRun.Start();
        var asset = new Material { Color = Color.Blue };
        for (var round = 0; round < 2; round++)
        {
            Renderer lamp = null!;
            Body body = null!;
            run.Load(s =>
            {
                var car = s.Object("Car");
                body = car.Add<Body>();
                body.UseGravity = false;
                lamp = s.Object("Lamp", car).Add<MeshRenderer>();
                lamp.SharedMaterial = asset;
                var driver = car.Add<SceneCar>();
                driver.stopMatRend = lamp;
                driver.forceBraking = true;
            });
            run.Step(2);
            Assert.Equal(Color.Blue, lamp.Material!.Color);
            body.Velocity = Vector3.UnitZ;
            run.Step();
            Assert.Equal(Color.Red, lamp.Material.Color);
            body.Velocity = Vector3.Zero;
            run.Step();
            Assert.Equal(Color.Blue, lamp.Material.Color);
            body.Velocity = Vector3.UnitZ;
            run.Step();
        }
    }
}
