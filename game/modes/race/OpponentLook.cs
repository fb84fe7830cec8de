namespace Game;

/// <summary>
/// Makes the opponent's vehicle look different from the player's: it has another colour or is darker, and is drawn behind the player's
/// vehicle.
/// </summary>
internal static class OpponentLook
{
    private const int PlacesBehind = 9;

    private static readonly Color Shade = new(0.56640625f, 0.56640625f, 0.56640625f);

    public static void Apply(CarType car, Material? paint)
    {
        foreach (var renderer in car.AllBelow<Renderer>(inactive: true))
        {
            if (renderer is ParticleSystem or SpriteRenderer)
                renderer.SortingOrder -= PlacesBehind;
            if (renderer is ParticleSystem)
                continue;
            if (paint is not null)
                renderer.SharedMaterials = Array.ConvertAll(renderer.SharedMaterials, _ => paint);
            else if (renderer is SpriteRenderer sprite)
                sprite.Color = Shade;
            else
                renderer.SharedMaterials = Array.ConvertAll(renderer.SharedMaterials, Shaded);
        }
    }

    // Returns a darker copy of the material. All parts of the vehicle with the same material share one copy.
    private static Material? Shaded(Material? material) => material == null
        ? null
        : ContentStore.Shared("opponent " + material.Name, () => new Material(material) { Color = material.Color * Shade });
}
