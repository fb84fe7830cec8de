namespace GameContent;

/// <summary>The background sounds of a place.</summary>
internal static class Ambience
{
    private static readonly Recording CrowdSound = new(VoiceSounds.Crowd) { Channels = 2 };
    private static readonly Recording SurfSound = new(AirSounds.Surf) { Channels = 2 };
    private static readonly Recording MeadowSound = new(AirSounds.Meadow) { Channels = 2 };
    private static readonly Recording BreezeSound = new(AirSounds.Breeze) { Channels = 2 };
    private static readonly Recording RoomSound = new(AirSounds.Room) { Channels = 2 };

    private static readonly EditionSet HasSpectators =
        new(
            MultiProjectTypeEnum.Calvenor,
            MultiProjectTypeEnum.Corvash,
            MultiProjectTypeEnum.Estrago,
            MultiProjectTypeEnum.Fenwarl,
            MultiProjectTypeEnum.Kembrit,
            MultiProjectTypeEnum.Yorvane
        );

    private static readonly EditionSet IsAtSea =
        new(
            MultiProjectTypeEnum.Marquesh,
            MultiProjectTypeEnum.Pellamar,
            MultiProjectTypeEnum.Wendral,
            MultiProjectTypeEnum.Zumbrel
        );

    private static readonly EditionSet IsIndoors =
        new(
            MultiProjectTypeEnum.Abrelo,
            MultiProjectTypeEnum.Brisolt,
            // Lemvorit takes place in space. The sound of a room represents the inside of the helmet.
            MultiProjectTypeEnum.Lemvorit,
            MultiProjectTypeEnum.Varnoque
        );

    /// <summary>
    /// Adds the edition's quiet background sound. It never stops, so that the menu, a flight and the result screen are not
    /// silent.
    /// </summary>
    public static void AddBed(SceneBuilder s)
    {
        var (clip, volume) =
            HasSpectators.HasCurrent ? (GameSounds.Clip("crowd", CrowdSound), 0.25f)
            : IsAtSea.HasCurrent ? (GameSounds.Clip("surf", SurfSound), 0.32f)
            : IsIndoors.HasCurrent ? (GameSounds.Clip("room", RoomSound), 0.4f)
            : (GameSounds.Clip("breeze", BreezeSound), 0.4f);
        PlaySteadily(s.Object("Ambience"), clip, volume);
    }

    /// <summary>Adds a crowd that gets louder as the vehicle comes closer.</summary>
    public static void Crowd(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var crowd = Play(s.Object("Crowd", parent, at), GameSounds.Clip("crowd", CrowdSound), 0.8f).audioSource!;
        crowd.SpatialBlend = 1;
        crowd.MinDistance = 25;
        crowd.MaxDistance = 190;
    }

    /// <summary>Adds the sound of the sea all around. It gets quieter when a run begins, to make room for other sounds.</summary>
    public static void Surf(SceneBuilder s, SceneObject parent)
    {
        var surf = Play(s.Object("Surf", parent), GameSounds.Clip("surf", SurfSound), 0.7f);
        surf.decreaseVolumeAfterGameplayStart = true;
        surf.decreaseVolumeFactor = 0.08f;
    }

    /// <summary>Adds the quiet sounds of a meadow, which get even quieter when a run begins.</summary>
    public static void Meadow(SceneBuilder s, SceneObject parent)
    {
        var meadow = PlaySteadily(s.Object("Meadow", parent), GameSounds.Clip("meadow", MeadowSound), 1);
        meadow.decreaseVolumeAfterGameplayStart = true;
        meadow.decreaseVolumeFactor = 0.15f;
    }

    private static PlayAudio PlaySteadily(SceneObject place, AudioClip clip, float volume)
    {
        var player = Play(place, clip, volume);
        player.playOnStart = false;
        place.Add<SteadySound>();
        return player;
    }

    private static PlayAudio Play(SceneObject place, AudioClip clip, float volume)
    {
        var player = place.Add<PlayAudio>();
        var source = player.audioSource = place.Add<AudioSource>();
        source.Clip = clip;
        source.Loop = true;
        source.Volume = volume;
        return player;
    }
}
