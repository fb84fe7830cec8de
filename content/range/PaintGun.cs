namespace GameContent;

/// <summary>A gun that shoots balls of paint at the flying stuntman from behind.</summary>
internal static class PaintGun
{
    public static void Put(SceneBuilder s, RearWheelDrive vehicle, Vector3 at)
    {
        s.Put("GunStand", Stand, Paints.Matte, vehicle.Object, at);
        // Turn the gun around, because `MachineGun` fires out of the back of its object.
        var barrel = s.Put("Gun", Barrel, Paints.Gloss, vehicle.Object, at + new Vector3(0, 1.15f, 0), new Vector3(9, 183, 0));
        var gun = barrel.Add<MachineGun>();
        gun.myVehicle = vehicle;
        gun.shootInterval = 0.16f;
        gun.shootingPower = 34;
        var flash = s.Object("Flash", barrel, new Vector3(0, 0, -1.25f), default, new Vector3(0.5f)).Add<SpriteRenderer>();
        flash.Sprite = ContentStore.Shared("sprite muzzle flash", static () => new Sprite(SoftPictures.Star));
        gun.muzzleFlashTrans = flash.Transform;

        var ball = s.Put("PaintBall", Ball, Paints.Gloss, barrel);
        ball.Add<SphereCollider>().Radius = 0.13f;
        var body = ball.Add<Body>();
        body.Mass = 0.2f;
        body.Kinematic = true;
        gun.firstBullet = ball.Add<Bullet>();
        ball.SetActive(false);
    }

    private static Mesh Stand => ContentStore.Shared("mesh gun stand", static () =>
    {
        var mesh = new MeshBuilder(351) { Variation = 0.03f }.Paint(Palette.Dark);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(-0.5f, 0, 0.4f), new(0.5f, 0, 0.4f), new(0, 0, -0.6f)])
            mesh.Rod(foot, new(0, 1.05f, 0), 0.05f, 6);
        return mesh.Build("gun stand");
    });

    private static Mesh Barrel => ContentStore.Shared("mesh paint gun", static () =>
    {
        var mesh = new MeshBuilder(352) { Variation = 0.03f };
        mesh.Paint(Palette.ConeOrange).Box(new(0, 0, 0.1f), new(0.34f, 0.36f, 0.8f), 0.07f);
        mesh.Paint(Palette.Steel).Push().Turn(-90, 0, 0).Cylinder(new(0, 0.25f, 0), 0.1f, 0.9f, 10).Pop();
        return mesh.Paint(Palette.Cyan).Blob(new(0, 0.4f, 0.15f), 0.28f, 0).Build("paint gun");
    });

    private static Mesh Ball => ContentStore.Shared("mesh paint ball", static () =>
        new MeshBuilder(353) { Variation = 0.03f }.Paint(Palette.Cyan).Blob(default, 0.14f, 0).Build("paint ball"));
}
