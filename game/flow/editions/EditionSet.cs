using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>A set of editions that share a rule. It stores one bit per edition, because it is checked in every frame.</summary>
/// <remarks>The sets below describe families of similar editions. Most rules apply to whole families, with single editions added or left
/// out.</remarks>
public readonly struct EditionSet
{
    /// <summary>
    /// Editions in which a character is kicked, slapped or shot into the air and flies without a vehicle. Includes <see cref="Balls"/>,
    /// where a ball flies instead.
    /// </summary>
    public static readonly EditionSet Thrown =
        new(Ulvestra, Varnoque, Yorvane, Zumbrel, Brisolt, Dreskal, Estrago, Fenwarl, Helvoro, Korvallo, Marquesh);

    /// <summary>Editions in which the character kicks a ball and doesn't fly himself.</summary>
    public static readonly EditionSet Balls = new(Fenwarl, Marquesh);

    /// <summary>Editions with a thrown character and a distant camera with a long lens.</summary>
    public static readonly EditionSet SeenFromAfar = new(Zumbrel, Dreskal, Helvoro, Korvallo);

    /// <summary>Editions in which the driver is thrown out of the vehicle at the end of the ramp, and flies.</summary>
    public static readonly EditionSet Divers = new(Jastreva, Lemvorit);

    /// <summary>Editions with heroes who fly with wings or a glider.</summary>
    public static readonly EditionSet Winged = new(Elmaric, Gostrel);

    /// <summary>Editions in which a character jumps and flies without a vehicle, and rises while the player holds the screen.</summary>
    public static readonly EditionSet Heroes = new(Winged, Lussomar, Sarvedel);

    public static readonly EditionSet Motorbikes = new(Corvash, Harnuvo);

    /// <summary>Editions with open vehicles and a visible rider.</summary>
    public static readonly EditionSet Riders = new(Motorbikes, Olvane);

    /// <summary>Editions with vehicles that jump off a ramp and are steered in the air.</summary>
    public static readonly EditionSet Jumpers = new(Morvalt, Ostrivo, Pellamar, Sorvello, Wendral, Calvenor, Ithrane);

    /// <summary>Editions with vehicles that jump off a ramp and also score by drifting.</summary>
    public static readonly EditionSet Drifters = new(Abrelo, Bexhal, Dunevro);

    /// <summary>Editions that show the vehicle from above after the landing.</summary>
    public static readonly EditionSet SeenFromAbove = new(Nexilo, Gorvatch);

    /// <summary>Editions with cars that are seen from the side and use 2D physics.</summary>
    public static readonly EditionSet SideView = new(Farrowen, Istrava);

    /// <summary>
    /// Editions in which two vehicles race. They have no upgrades, no levels to load, and their own list of vehicles,
    /// <see cref="CarTypeEnum"/>.
    /// </summary>
    public static readonly EditionSet Races = Kembrit;

    /// <summary>Editions that consist only of the missions of the bonus mode.</summary>
    public static readonly EditionSet OnlyMissions = Istrava;

    /// <summary>Editions that have small games in which patients are treated, instead of bonus levels.</summary>
    public static readonly EditionSet MiniGames = Brisolt;

    private readonly ulong _bits;

    private EditionSet(ulong bits) => _bits = bits;

    // Editions can't be combined with "|", because the result would be the number of a third edition.
    public EditionSet(params ReadOnlySpan<EditionSet> parts)
    {
        foreach (var part in parts)
            _bits |= part._bits;
    }

    public static implicit operator EditionSet(MultiProjectTypeEnum edition) => new(1UL << (int)edition);

    public EditionSet Without(params ReadOnlySpan<EditionSet> parts) => new(_bits & ~new EditionSet(parts)._bits);

    public bool Contains(MultiProjectTypeEnum edition) => (uint)edition < 64 && (_bits >> (int)edition & 1) != 0;

    /// <summary>Whether the running edition belongs to the set.</summary>
    public bool HasCurrent => Contains(MultiProjectTypeConfig.MultiProjectType);
}
