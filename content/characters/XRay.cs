namespace GameContent;

/// <summary>
/// Shows broken bones: the bones inside a ragdoll become visible when one of them breaks. An outline of a body on the screen shows how many
/// are broken.
/// </summary>
internal static class XRay
{
    /// <summary>
    /// `From` and `To` are the two ends of a bone, relative to the limb that it is in. The screen also shows a small picture of the body,
    /// with one shape for each bone. `Start`, `End` and `Width` describe this shape.
    /// </summary>
    private static readonly (BoneTypes Type, string Limb, Vector3 From, Vector3 To, Vector2 Start, Vector2 End, float Width)[] Bones =
    [
        (BoneTypes.Skull, "Head", new(0, 0.08f, 0), new(0, 0.3f, 0), new(0, 150), new(0, 168), 62),
        (BoneTypes.Chest, "Chest", new(0, 0.04f, 0), new(0, 0.36f, 0), new(0, 44), new(0, 84), 66),
        (BoneTypes.Pelvis, "Hips", new(-0.1f, 0, 0), new(0.1f, 0, 0), new(-14, -12), new(14, -12), 38),
        (BoneTypes.LeftUpperArm, "LeftArm", default, new(-0.05f, -0.22f, 0), new(-52, 88), new(-68, 42), 24),
        (BoneTypes.LeftForeArm, "LeftForeArm", default, new(-0.015f, -0.2f, 0), new(-74, 16), new(-82, -30), 20),
        (BoneTypes.RightUpperArm, "RightArm", default, new(0.05f, -0.22f, 0), new(52, 88), new(68, 42), 24),
        (BoneTypes.RightForeArm, "RightForeArm", default, new(0.015f, -0.2f, 0), new(74, 16), new(82, -30), 20),
        (BoneTypes.LeftLeg, "LeftLeg", default, new(-0.01f, -0.27f, 0), new(-20, -46), new(-24, -100), 27),
        (BoneTypes.LeftTibia, "LeftTibia", default, new(0, -0.25f, 0), new(-25, -132), new(-26, -184), 22),
        (BoneTypes.RightLeg, "RightLeg", default, new(0.01f, -0.27f, 0), new(20, -46), new(24, -100), 27),
        (BoneTypes.RightTibia, "RightTibia", default, new(0, -0.25f, 0), new(25, -132), new(26, -184), 22),
    ];

    /// <summary>Part of the names of things that hang on a ragdoll and have no counterpart on the animated body.</summary>
    public const string NoLimb = " CFXM";

    /// <summary>The material of bones. It is drawn on top of the transparent skin, which would otherwise make the bones grey.</summary>
    private static Material Bone => ContentStore.Shared("bone", static () =>
    {
        var bone = new Surface
        {
            Light = SurfaceLight.Unlit,
            Colors = SurfaceColor.Material,
            Color = Palette.White,
            Blend = SurfaceBlend.Fade,
        }.Make("bone");
        bone.Queue++;
        return bone;
    });

    private static Material Skin =>
        ContentStore.Shared(
            "x-ray skin",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    Color = Color.Hex("2A6CF0").WithAlpha(0.72f),
                    Blend = SurfaceBlend.Fade,
                }.Make("x-ray skin")
        );

    public static void AddTo(SceneBuilder s, RagdollController character)
    {
        var skeleton = character.Object.Add<RagdollSkeleton>();
        skeleton.bodyMesh = character.ragdollObject!.Below<SkinnedMeshRenderer>(inactive: true);
        skeleton.boneColor = Palette.White;
        skeleton.replace2Materials = true;
        skeleton.bodyStandardMaterial = Paints.Matte;
        skeleton.bodyStandardMaterial2 = Paints.Gloss;
        skeleton.bodyTransparentMaterial = skeleton.bodyTransparentMateria2 = Skin;
        var joints = skeleton.bodyMesh!.Joints;
        foreach (var body in character.ragdollObject.AllBelow<Body>(inactive: true))
        {
            // Without this tag, the character's own elbows could hurt him.
            body.Object.Tag = HitTags.IgnoreHitCar;
            var i = Array.FindIndex(Bones, bone => bone.Limb == body.Name);
            if (i < 0)
                continue;
            var injury = body.Object.Add<InjuryScript>();
            injury.boneType = Bones[i].Type;
            injury.ragdollSkeleton = skeleton;
            // Puts the bone inside the visible body, which may be elsewhere than the ragdoll.
            var seen = s.Put("Bone" + NoLimb, Model(i), Bone, joints[DriverBody.IndexOf(body)]!.Object);
            seen.Layer = body.Object.Layer;
            injury.boneMesh = seen.Get<MeshRenderer>();
            injury.boneMesh!.Enabled = false;
        }
    }

    /// <summary>The mesh of one bone: a shaft with a knob at each end. Skull and chest are rounder.</summary>
    private static Mesh Model(int index) => ContentStore.Shared($"mesh bone {index}", () =>
    {
        var (type, _, from, to, _, _, _) = Bones[index];
        var mesh = new MeshBuilder((ulong)(900 + index)) { Variation = 0.02f };
        if (type == BoneTypes.Skull)
            mesh.Blob(new Vector3(0, 0.2f, 0), 0.12f, 0, 2).Box(new(0, 0.08f, 0.05f), new(0.12f, 0.08f, 0.12f), 0.02f);
        else if (type == BoneTypes.Chest)
            for (var rib = 0; rib < 4; rib++)
                mesh.Box(new(0, 0.1f + rib * 0.075f, 0), new(0.26f - rib * 0.02f, 0.035f, 0.16f), 0.01f);
        mesh.Rod(from, to, 0.036f, 6).Blob(from, 0.056f, 0).Blob(to, 0.056f, 0);
        return mesh.Build("bone");
    });

    /// <returns>The panel with the body's outline, in which broken bones are counted.</returns>
    public static SceneObject BuildHud()
    {
        var canvas = Ui.Canvas("Canvas-Bones", order: -1);
        var corner = Ui.Group(canvas, "Corner", Place.TopRight(45, 310, 220, 610));
        var panel = Ui.Box(corner, "Bones", Place.Fill(), ScreenLook.Card).Object;
        var hud = panel.Add<BrokenBoneHud>();
        hud.brokenBoneColor = ScreenLook.Red;
        var figure = Ui.Group(panel, "Figure", Place.Top(0, 230, 0, 0));
        foreach (var (type, limb, _, _, start, end, width) in Bones)
        {
            var direction = end - start;
            var part = Ui.Box(
                figure,
                limb,
                Place.Middle((start.X + end.X) / 2, (start.Y + end.Y) / 2, width, direction.Length() + width),
                Color.White,
                BoxStyle.Round
            );
            part.Transform.LocalEuler = new Vector3(0, 0, MathF.Atan2(direction.Y, direction.X) * Maths.ToDegrees - 90);
            hud.bones.Add(new() { image = part, boneType = type });
        }
        hud.damageValueText = ScreenLook.Number(panel, "Damage", Place.Bottom(0, 90, 200, 90), 66, outline: 8);
        BoneEarnings.Put(panel, corner, Place.Bottom(0, 18, 210, 70));
        return panel;
    }
}
