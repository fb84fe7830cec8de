namespace GameContent;

/// <summary>Soft pads in the colours of the course. They give way to vehicles without breaking.</summary>
internal sealed record Pads : Backstop
{
    public override Face Build(SceneBuilder s, SceneObject place, CourseLook look, float front, float height)
    {
        const int count = 9;
        var face = place.Add<PadFace>();
        // The stuffing is white. Bright colours would look like a celebration.
        face.stuffing = [Stuffing(Palette.White)];
        face.pads = new Transform[count];
        for (var i = 0; i < count; i++)
        {
            var pad = s.Put(
                "Pad",
                Signs.PadWall(Width / count, Bullseye.Foot, look, i % 2),
                look.Paint,
                place,
                new Vector3((i - count / 2) * Width / count, 0, front)
            );
            pad.Transform.LocalScale = new Vector3(1, height / Bullseye.Foot, 1);
            face.pads[i] = pad.Transform;
        }
        // Hide pads that are between the camera and the vehicle. Set a larger `room` than for other obstacles, because a single pad is
        // wider.
        face.view = place.Add<ClearView>();
        face.view.room = 4;
        face.view.middle = height * 0.6f;
        return face;

        ParticleSystem Stuffing(Color color)
        {
            var flakes = DebrisLooks.Debris(s.Object("Stuffing", place), color, 50);
            flakes.Look = flakes.Look with { Size = (0.3f, 0.75f), Speed = (7, 20), Life = (0.9f, 1.8f), Radius = 1.5f };
            return flakes;
        }
    }
}
