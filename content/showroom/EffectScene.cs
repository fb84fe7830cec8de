namespace GameContent;

/// <summary>
/// Shows all particle effects during development. A press plays one, and the arrows select another.
/// </summary>
internal static class EffectScene
{
    public const string Name = "Effects";

    private const float HalfHeight = 10;

    private static readonly (string Name, Func<SceneObject, ParticleSystem> Make)[] All =
    [
        ("Glitter", EffectLooks.Glitter),
        ("Impact", static owner => EffectLooks.Impact(owner, Palette.Yellow)),
        ("Dust", static owner => EffectLooks.Dust(owner)),
        ("Splash", static owner => Upward(WaterLooks.Splash(owner))),
        ("Blast", FireLooks.Blast),
        ("Debris", static owner => DebrisLooks.Debris(owner, Palette.Steel, 34)),
        ("Confetti", static owner => Upward(PartyLooks.ConfettiCannon(owner, 120))),
        ("Firework", static owner => PartyLooks.Firework(owner, Palette.Pink)),
        ("Smoke", static owner => Upward(SmokeLooks.ShowSmoke(owner, Palette.Cyan))),
        ("Fire", static owner => Upward(FireLooks.FireFountain(owner))),
        ("Steam", static owner => Upward(SmokeLooks.Steam(owner))),
    ];

    public static void Register(ContentRegistry c)
    {
        c.Scene(Name, Build);
        foreach (var (name, make) in All)
            c.Template(PathOf(name), s =>
            {
                var effect = s.Object(name);
                make(effect);
                foreach (var part in effect.AllBelow<ParticleSystem>(inactive: true))
                    part.PlayOnActivation = true;
                effect.Add<SelfDestruct>();
            });
    }

    private static string PathOf(string name) => "Effects/Show/" + name;

    private static ParticleSystem Upward(ParticleSystem effect)
    {
        effect.Transform.LocalEuler = new Vector3(-90, 0, 0);
        return effect;
    }

    private static void Build(SceneBuilder s)
    {
        s.Scene.Lighting.Sky = Daylight.Night.Sky;
        s.Object("Sun").Add<Light>().BecomeSun();
        var camera = s.Object("Camera", at: new Vector3(0, 0, -30)).Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.Orthographic = true;
        camera.HalfHeight = HalfHeight;

        var show = s.Object("Show").Add<GameManager2>();
        show.text_fx_name = Write(s, "Title", new Vector3(0, -8, 0), 0.17f);
        show.fx_templates = [.. All.Select(static one => ContentStore.Load<SceneObject>(PathOf(one.Name))!)];
        Place2D(s.Object("BG", at: new Vector3(0, 0.5f, 0)), new Vector2(12, 13));
        var hint = Write(s, "Instructions", new Vector3(0, 8.3f, 0), 0.12f);
        hint.Text = "PRESS TO PLAY";
        Place2D(hint.Object, new Vector2(8, 1.5f));
        foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("UI-arrow-left", -1), ("UI-arrow-right", 1)])
        {
            var arrow = s.Put(name, Arrow, Paints.Matte, null, new Vector3(side * 4.4f, -8, 0), new Vector3(0, 0, side < 0 ? 180 : 0));
            Place2D(arrow, new Vector2(2));
        }
    }

    private static Mesh Arrow =>
        ContentStore.Shared(
            "mesh show arrow",
            static () =>
                new MeshBuilder()
                    .Paint(Palette.White)
                    .Plate([new(-0.6f, 0.8f), new(0.85f, 0), new(-0.6f, -0.8f)], 0.3f, 0.08f)
                    .Build("show arrow")
        );

    private static void Place2D(SceneObject thing, Vector2 size) => thing.Add<BoxCollider2D>().Size = size;

    private static TextMesh Write(SceneBuilder s, string name, Vector3 at, float size)
    {
        var text = s.Object(name, at: at).Add<TextMesh>();
        text.Font = GameFonts.Screen;
        text.FontSize = 60;
        text.CharacterSize = size;
        text.Anchor = Alignment.MiddleCenter;
        return text;
    }
}
