namespace GameContent;

/// <summary>A gate with a curtain of falling water. Vehicles that fly through it splash, and the camera lens gets wet.</summary>
internal static class WaterCurtain
{
    private const float Width = 30;

    /// <summary>Height of the gate in metres. The gate is so high that every vehicle can fly below its upper beam.</summary>
    private const float Height = 31;

    /// <summary>The gate appears when the vehicle reaches this Z coordinate. By then, the camera has turned to the vehicle.</summary>
    private const float CurtainZ = 12;

    /// <summary>Number of stripes on each post.</summary>
    private const int Stripes = 13;

    public static void Build(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var gate = s.Object("WaterGate", scenery, at);
        // The gate only appears after take-off. Any earlier, it would hide the target.
        var seen = s.Put("Seen", s.Shared("mesh water gate", Gate), Paints.Matte, gate).WithoutShadow();
        seen.SetActive(false);
        var curtain = s.Object("Leap", scenery, new Vector3(0, 20, CurtainZ));
        curtain.AddZone(new Vector3(40, 40, 2));
        curtain.Add<ColliderTriggerEvent>().TriggerEnteredEvent.Bind(seen, static gate => gate.SetActive(true));
        var fall = seen.Add<WaterUVAnim>();
        fall.speed = new Vector2(0, -0.9f);
        fall.useCurve = true;
        fall.speedCurveLength = 1;
        // The water is thin, so that the course and the target stay visible through it.
        var water = WaterPaints.Threads(0.36f, 0.09f);
        water.MainTextureScale = new Vector2(7, 0.2f);
        var sheet = s.Put("Sheet", s.Shared("mesh water sheet", Sheet), water, seen);
        sheet.Get<MeshRenderer>()!.CastsShadow = false;
        // The water also fades when the camera comes near, so that it doesn't cover the target.
        var clear = sheet.Add<FadingPane>();
        clear.pane = sheet.Get<MeshRenderer>()!;
        clear.reach = 2.6f;
        fall.renderers = [sheet.Get<MeshRenderer>()!];

        var volume = s.Object("Curtain", gate);
        volume.Layer = Layers.Index("Water");
        var box = volume.Add<BoxCollider>();
        box.Center = new Vector3(0, Height / 2, 0);
        box.Size = new Vector3(Width, Height, 1.5f);
        box.IsTrigger = true;
        var splash = volume.Add<HitParticle>();
        splash.hitParticle = s.Template(SceneEffects.CurtainHit);

        // Hide the water once the vehicle is in it. From close by, its streaks would look like bars.
        volume.Add<ColliderTriggerEvent>().TriggerEnteredEvent.Bind(sheet, static water => water.SetActive(false));

        // Behind the curtain, the camera shows the pools and the target from a little higher.
        var turn = s.Object("HighView", gate, new Vector3(0, 18, 26));
        var side = turn.Add<BoxCollider>();
        side.Size = new Vector3(60, 50, 40);
        side.IsTrigger = true;
        var view = turn.Add<CameraRotationTrigger>();
        view.rotationSpeed = 5;
        view.flyingAndLandingTargetRotationEuler = new Vector3(-56, 34, 0);
    }

    private static Mesh Sheet() =>
        new MeshBuilder { Variation = 0 }
            .Ribbon([new(0, Height, 0.1f), new(0, Height * 0.5f, 0), new(0, 0.1f, -0.1f)], Width - 2)
            .Build("water sheet");

    private static Mesh Gate()
    {
        var mesh = new MeshBuilder(463) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < Stripes; i++)
                mesh.Paint(i % 2 == 0 ? Palette.Cyan : Palette.White)
                    .Cylinder(new(side * Width / 2, i * Height / Stripes, 0), 0.9f, Height / Stripes, 12);
            mesh.Paint(Palette.Yellow).Blob(new(side * Width / 2, Height + 1.4f, 0), 1.5f, 0, 2);
        }
        mesh.Paint(Palette.Pink).Rod(new(-Width / 2, Height, 0), new(Width / 2, Height, 0), 0.7f, 12);
        for (var i = -6; i <= 6; i++)
            mesh.Paint(Palette.White).Cone(new(i * 2.1f, Height - 0.9f, 0), 0.5f, 0.7f, 8);
        return mesh.Build("water gate");
    }
}
