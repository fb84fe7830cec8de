namespace GameContent;

/// <summary>Shows all scenery in one place during development.</summary>
internal static class Gallery
{
    public static void Build(SceneBuilder s)
    {
        s.Scene.Lighting.Sky = ContentStore.Shared("sky day", static () => new Material(Shaders.Sky));
        s.Object("Sun").Add<Light>().BecomeSun();
        var camera = s.Object("Camera", at: new Vector3(-6, 10.5f, 24), euler: new Vector3(8, 168, 0)).Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.Far = 3000;
        camera.FieldOfView = 62;
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f) * 5 * Maths.Clamp01((Math.Abs(x) - 12) / 40),
        };
        var ground = s.Object("Ground");
        foreach (var piece in land.Pieces("gallery"))
            s.Put("Piece", piece, Paints.Matte, ground);
        s.Put("Ring", land.Ring("gallery ring"), Paints.Matte, ground);
        Dressing.Wood(s, "gallery", land, ground, 900, 14);
        Dressing.Clouds(s, ground, new Vector3(0, 0, 0));
        var ramp = new RampArt(new RampLine(), land.Height);
        ramp.PutBeside(s, s.Put("Deck", ramp.Deck("gallery"), Paints.Matte));
        s.Put("Legs", ramp.Legs("gallery"), Paints.Matte);
        s.Put("Gate", ramp.Gate("gallery"), Paints.Matte);
        CarStage.Put(s, CarShapes.Rally, new Vector3(-3.4f, 9.2f, 14), new Vector3(-4, 38, 9));
        GalleryTable.Build(s, camera);
        s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, null, new Vector3(18, 27, -22), default, 0.8f);
        s.Put("Balloon", SkyThings.Balloon(1), Paints.Matte, null, new Vector3(-42, 42, -110));
        s.Put("House", Things.House(0), Paints.Matte, null, new Vector3(26, 1, -22), new Vector3(0, 200, 0));
        for (var i = 0; i < 6; i++)
            s.Put(
                "Coin",
                Things.Coin,
                Paints.Gold,
                null,
                new Vector3(-2 + i * 0.5f, 10.5f + i * 0.9f, 12 - i * 3),
                new Vector3(0, i * 25, 0)
            );
        for (var i = 0; i < 5; i++)
            s.Put("Cone", Things.Cone, Paints.Matte, null, new Vector3(5 + i * 1.6f, 0, 9), default, 1.6f);
        s.Put("Crate", Things.Crate, Paints.Matte, null, new Vector3(5, 0.8f, 13), new Vector3(0, 20, 0), 1.6f);
        s.Put("Barrel", Things.Barrel(0), Paints.Gloss, null, new Vector3(7.5f, 0.9f, 13), default, 1.6f);
    }
}
