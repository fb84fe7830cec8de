using Game;

namespace GameContent;

/// <summary>A burning rock out of a volcano. The water of whoever is steered toward it puts it out, and the steam throws him on.</summary>
internal sealed class LavaBomb : Component
{
    private const float Size = 2.6f;

    /// <summary>Metres that the water reaches.</summary>
    private const float Reach = 30;

    // Of the place from where it is hit.
    private const float Wide = 5.5f;
    private const float High = 16;

    /// <summary>Seconds that the water is under way.</summary>
    private const float Delay = 0.3f;

    private const int Worth = 100;

    public SceneObject hot = null!, cold = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler steam = null!;

    private float _left = float.PositiveInfinity;

    /// <param name="drift">Metres to each side.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int number, float drift)
    {
        var rock = s.Object("Bomb", stop);
        if (drift > 0)
        {
            var sway = rock.Add<Swaying>();
            (sway.way, sway.period, sway.phase) = (new Vector3(drift, 0, 0), 3.4f, Chance.Value);
        }
        var zone = AirThrow.Put(s, rock, new Vector3(Wide, High, 2));
        zone.Transform.LocalPosition = new Vector3(0, 0, -Reach);
        (zone.lift, zone.push, zone.sound) = (2, 0.05f, ClipType.waterSplash);
        zone.AddRush(s, Palette.White, Size);
        var bomb = zone.Object.Add<LavaBomb>();
        bomb.hot = s.Put("Hot", LavaThings.Bomb(true), Paints.Shining, rock, default, new Vector3(0, number * 70, 0), Size);
        bomb.cold = s.Put("Cold", LavaThings.Bomb(false), Paints.Matte, rock, default, new Vector3(0, number * 70, 0), Size * 0.9f);
        bomb.cold.SetActive(false);
        var turn = bomb.hot.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.Normalize(new Vector3(1, 0.4f, 0)), 1.4f);
        EffectLooks.Burning(s.Object("Fire", bomb.hot), 1.9f);
        bomb.thanks = rock.Add<CoinsTriggerAdd>();
        bomb.thanks.pointsToAdd = new PointsRange(Worth, Worth);
        bomb.steam = EffectLooks.SteamCloud(s.Object("Steam", rock)).Object.Add<ParticlesEnabler>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_left > Delay && AirThrow.FlierOf(other) is not null)
            _left = Delay;
    }

    protected override void FrameStep()
    {
        _left -= Time.Delta;
        if (_left > 0)
            return;
        Enabled = false;
        hot.SetActive(false);
        cold.SetActive(true);
        steam.EnableParticles();
        thanks.AddPoints(cold.Transform.Position);
    }
}
