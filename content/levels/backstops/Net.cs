namespace GameContent;

/// <summary>A safety net between two masts. It stretches and throws vehicles back.</summary>
internal sealed record Net : Backstop
{
    public override Stack? Last => new(Heap.Tyres);

    public override Face Build(SceneBuilder s, SceneObject place, CourseLook look, float front, float height)
    {
        const int count = 12;
        var face = place.Add<NetFace>();
        face.panelWidth = Width / count;
        face.height = height;
        face.panels = new Transform[count];
        for (var i = 0; i < count; i++)
            face.panels[i] = s.Put(
                "Net",
                PileThings.Net(face.panelWidth, height),
                Paints.Matte,
                place,
                new Vector3((i - (count - 1) / 2f) * face.panelWidth, 0, front)
            ).Transform;
        s.Put("Masts", s.Shared($"mesh net masts {height}", () => Masts(height)), Paints.Matte, place, new Vector3(0, 0, front));
        // Hides the panels that stand between the camera and a vehicle that has flown over the net.
        var view = place.Add<ClearView>();
        view.room = face.panelWidth / 2;
        // The camera looks through the upper half of the net at a vehicle that has stopped just behind it.
        view.middle = height * 0.75f;
        return face;
    }

    private static Mesh Masts(float height)
    {
        var mesh = new MeshBuilder(732) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 5; i++)
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark)
                    .Cylinder(new(side * (Width / 2 + 0.3f), i * height / 5, 0), 0.4f, height / 5, 8);
        return mesh.Build("net masts");
    }
}
