namespace GameContent;

/// <summary>A film-set street that consists only of house fronts. They fall over when a vehicle lands in front of them.</summary>
internal sealed record HouseFronts : Backstop
{
    public override Stack? Last => new(Heap.Parcels);

    public override Face Build(SceneBuilder s, SceneObject place, CourseLook look, float front, float height)
    {
        const int count = 5;
        const float width = Width / count;
        var face = place.Add<FallingFace>();
        face.fronts = new Transform[count];
        for (var i = 0; i < count; i++)
        {
            var house = s.Put(
                "Front",
                PileThings.HouseFront(i, width - 0.06f, height - 0.2f),
                Paints.Matte,
                place,
                new Vector3((i - count / 2) * width, 0, front)
            );
            s.Put("Gate", PileThings.GatePaper, Paints.Matte, house);
            var view = house.Add<ClearView>();
            view.room = width / 2;
            view.middle = LineOfSight;
            face.fronts[i] = house.Transform;
        }
        face.paper = DebrisLooks.Splinters(s.Object("Paper", place), [Palette.Wood, Palette.WoodLight, Palette.White]);
        face.dust = EffectLooks.Dust(s.Object("Dust", place), 40);
        face.dust.Look = face.dust.Look with { Speed = (4, 11), Radius = 3 };
        return face;
    }
}
