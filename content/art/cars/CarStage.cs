/*
 * Builds a still car by placing the separate meshes of its art under one parent object, which is
 * returned so that the caller can move the whole car.
 */
namespace GameContent;

/// <summary>Assembles a whole car without physics, for showrooms and pictures.</summary>
internal static class CarStage
{
    public static SceneObject Put(SceneBuilder s, CarShape shape, Vector3 at, Vector3 euler)
    {
        // Each read of Art runs MakeArt again, so one result is kept for all the parts.
        var art = shape.Art;
        var car = s.Object(shape.Name, at: at, euler: euler);
        s.Object("Body", car).Add<MeshRenderer>().Show(art.Body, Paints.Gloss, Paints.Glass);
        foreach (var (name, mesh) in new[]
        {
            ("Bonnet", art.Bonnet), ("Left door", art.Door(true)), ("Right door", art.Door(false)),
            ("Front bumper", art.FrontBumper), ("Rear bumper", art.RearBumper),
        })
            s.Put(name, mesh, Paints.Gloss, car);
        if (shape.Spoiler)
            s.Put("Wing", art.Wing, Paints.Gloss, car);
        s.Put("Head lamps", art.HeadLamps, Paints.HeadLamp, car);
        s.Put("Tail lamps", art.TailLamps, Paints.TailLamp, car);
        foreach (var left in shape.Sides)
            foreach (var front in new[] { true, false })
            {
                // Left wheels are the same mesh turned half round. Adding 20 to both front wheels,
                // giving 200 and 20, steers them the same way.
                var turn = (left ? 180 : 0) + (front ? 20 : 0);
                s.Put("Wheel", art.Wheel, Paints.Matte, car, shape.Wheel(left, front), new Vector3(0, turn, 0));
            }
        if (shape.Open)
            DriverSeat.AddFigure(s, car, shape.Seat, shape.Rider);
        return car;
    }
}
