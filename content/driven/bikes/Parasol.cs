namespace GameContent;

/// <summary>A paper parasol in a rider's hand. It opens when he lets go of the bike, and flies away when he falls.</summary>
internal sealed class Parasol : Component
{
    private const int RightHand = 11;
    private const float StickLength = 1.15f;
    private const float Radius = 0.84f;
    private const int Sides = 16;

    /// <summary>How long the parasol takes to open, in seconds.</summary>
    private const float OpeningTime = 0.3f;

    /// <summary>
    /// The parasol is hidden when its distance from the camera is less than this, in metres. Otherwise it would fill the frame.
    /// </summary>
    private const float HideDistance = 7;

    private float _open;

    /// <param name="bones">The bones of the rider's animated body or of his ragdoll.</param>
    public static void Hang(SceneBuilder s, Transform[] bones)
    {
        var hand = bones[RightHand].Object;
        var parasol = s.Put("Parasol", Look, Paints.Shining, hand, new Vector3(0, -0.06f, 0), size: 0);
        parasol.Layer = hand.Layer;
        parasol.Add<Parasol>();
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { ragdollEnabled: true } rider)
            return;
        _open = rider.physicRagdollEnabled ? 1 : Math.Min(_open + Time.Delta / OpeningTime, 1);
        Transform.LocalScale = new Vector3(_open);
        if (!rider.physicRagdollEnabled)
            return;
        Transform.SetParent(null);
        Object.Add<Rising>();
        Object.Add<ClearView>().near = HideDistance;
        Enabled = false;
    }

    private static Color ColorOf(int side) => side % 2 == 0 ? Palette.Pink : Palette.White;

    /// <summary>The parasol's mesh. It points along the rider's fingers, which point up during the flight.</summary>
    public static Mesh Look =>
        ContentStore.Shared(
            "mesh parasol",
            static () =>
                new MeshBuilder(1291) { Variation = 0.02f }.Build(
                    "parasol",
                    static mesh =>
                    {
                        mesh.Turn(180, 0, 0).Paint(Color.Hex("8FB04A")).Rod(new(0, -0.2f, 0), new(0, StickLength + 0.1f, 0), 0.035f, 5);
                        Vector2[] paper =
                        [
                            new(Radius, StickLength - 0.38f),
                            new(Radius * 0.62f, StickLength - 0.1f),
                            new(0.01f, StickLength),
                        ];
                        mesh.Lathe(paper, Sides, static (ring, side) => ring == 0 && side % 4 == 0 ? Palette.Cyan : ColorOf(side));
                        // Adds transparent faces, so that the sun seems to shine through the paper when it is seen from below.
                        for (var side = 0; side < Sides; side++)
                            mesh.Paint(ColorOf(side).WithAlpha(0.35f))
                                .Face(new Vector3(0, StickLength, 0), new Vector3(0, paper[0].Y - 0.01f, 0), Rim(side), Rim(side + 1));

                        Vector3 Rim(int side)
                        {
                            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
                            return new Vector3(cos * paper[0].X, paper[0].Y - 0.01f, sin * paper[0].X);
                        }
                    }
                )
        );
}
