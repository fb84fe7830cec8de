namespace GameContent;

/// <summary>A burning rock out of a volcano. Water puts it out, and the steam throws on who has sprayed it.</summary>
internal sealed class LavaBomb : Component
{
    private const float Size = 2.6f;

    /// <summary>Seconds that it takes the water.</summary>
    private const float Delay = 0.3f;

    private const int Worth = 100;

    public SceneObject hot = null!, cold = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler steam = null!;
    public AirThrow blow = null!;

    private float _left = Delay;

    /// <param name="drift">Metres to each side.</param>
    public static LavaBomb Put(SceneBuilder s, SceneObject stop, int number, float drift)
    {
        var rock = s.Object("Bomb", stop);
        if (drift > 0)
        {
            var sway = rock.Add<Swaying>();
            (sway.way, sway.period, sway.phase) = (new Vector3(drift, 0, 0), 3.4f, Chance.Value);
        }
        var bomb = rock.Add<LavaBomb>();
        bomb.blow = rock.Add<AirThrow>();
        (bomb.blow.lift, bomb.blow.push, bomb.blow.sound) = (3, 0.07f, ClipType.waterSplash);
        bomb.blow.AddRush(s, Palette.White, Size);
        bomb.hot = s.Put("Hot", LavaThings.Bomb(true), Paints.Shining, rock, default, new Vector3(0, number * 70, 0), Size);
        bomb.cold = s.Put("Cold", LavaThings.Bomb(false), Paints.Matte, rock, default, new Vector3(0, number * 70, 0), Size * 0.9f);
        bomb.cold.SetActive(false);
        var turn = bomb.hot.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.Normalize(new Vector3(1, 0.4f, 0)), 1.4f);
        EffectLooks.Burning(s.Object("Fire", bomb.hot), 1.9f);
        bomb.thanks = rock.Add<CoinsTriggerAdd>();
        bomb.thanks.pointsToAdd = new PointsRange(Worth, Worth);
        bomb.steam = EffectLooks.SteamCloud(s.Object("Steam", rock)).Object.Add<ParticlesEnabler>();
        return bomb;
    }

    /// <summary>As long as the water meets it.</summary>
    public void Quench(Body engine)
    {
        _left -= Time.Delta;
        if (_left > 0)
            return;
        Enabled = false;
        hot.SetActive(false);
        cold.SetActive(true);
        steam.EnableParticles();
        thanks.AddPoints(cold.Transform.Position);
        blow.Throw(engine);
    }
}
