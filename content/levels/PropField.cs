/*
 * Sets up the obstacles that a vehicle runs into: an arc of cones in front, then rows of three
 * stacks. Build is the way in: it makes one field object, and AddPyramid and AddBarrels place
 * props relative to it through AddProp, which gives each its collider, body and KinematicRigid.
 * The stacks then link each holder to what rests on it, so they are built from the bottom up.
 */
namespace GameContent;

/// <summary>Stacks of crates, barrels and cones in the vehicle's way. They stand still until it comes.</summary>
internal sealed class PropField
{
    private const float CrateSize = 0.9f;
    private const float CrateMass = 14;
    private const float BarrelMass = 18;
    private const float ConeMass = 4;

    private readonly PropKit _kit;
    private readonly SceneBuilder _scene;
    private readonly SceneObject _field;
    private readonly SmashEffects _effects;

    private PropField(SceneBuilder scene, SceneObject parent, Vector3 at, PropKit kit)
    {
        _kit = kit;
        _scene = scene;
        _field = scene.Object("Props", parent, at);
        _field.Add<ClearView>();
        _effects = new SmashEffects(scene, _field, kit.Pieces);
    }

    /// <param name="at">The middle of the side that the vehicle comes to.</param>
    /// <param name="rows">From the first to the last: heights of the stacks, each below 4.</param>
    public static void Build(SceneBuilder s, SceneObject parent, Vector3 at, int rows, PropKit? kit = null)
    {
        var field = new PropField(s, parent, at, kit ?? PropKit.Yard);
        // The arc's ends lie nearer to the vehicle: the middle cone is at z = -3, the outer ones
        // at x = -6 and 6 and z = -4.92.
        for (var i = -4; i <= 4; i++)
            field.AddProp(field._kit.Cone, new Vector3(i * 1.5f, 0, -3 - i * i * 0.12f), new Vector3(0.5f, 0.8f, 0.5f), 0.4f, ConeMass).playSoundClips = PropSounds.Rubber;
        for (var row = 0; row < rows; row++)
        {
            for (var column = -1; column <= 1; column++)
            {
                // Odd rows shift by 2 to stand behind the gaps of even ones: x is -5, -1, 3 in row
                // 0 and -3, 1, 5 in row 1.
                var place = new Vector3(column * 4 + row % 2 * 2 - 1, 0, row * 3.4f);
                // Of three sums in sequence just one divides by 3, so each row has one barrel
                // stack and two pyramids.
                if ((row + column) % 3 == 0)
                    field.AddBarrels(place, row + column);
                else
                    field.AddPyramid(place, 2 + (row + column & 1));
            }
        }
    }

    private void AddPyramid(Vector3 at, int width)
    {
        var below = new List<KinematicRigid>();
        for (var level = 0; level < width; level++)
        {
            var here = new List<KinematicRigid>();
            for (var i = 0; i < width - level; i++)
            {
                // Centres each level over the joints below: with width 3 the lowest crates are at
                // -0.954, 0 and 0.954, the next at -0.477 and 0.477.
                var place = at + new Vector3((i - (width - level - 1) / 2f) * CrateSize * 1.06f, (level + 0.5f) * CrateSize, 0);
                var crate = AddProp(_kit.Crate, place, Vector3.One, 0, CrateMass, CrateSize);
                // What lies on top is thrown less far, and comes down with what held it.
                crate.addCarVelocityMultiplier = 0.7f - 0.18f * level;
                // The level below has one crate more than this one, so i + 1 stays in range.
                if (level > 0)
                    foreach (var holder in (KinematicRigid[])[below[i], below[i + 1]])
                        holder.relatedKinematics.Add(crate);
                here.Add(crate);
            }
            below = here;
        }
    }

    private void AddBarrels(Vector3 at, int kind)
    {
        var size = new Vector3(0.8f, 1.1f, 0.8f);
        var left = AddProp(_kit.Barrels[kind & 1], at + new Vector3(-0.45f, 0.55f, 0), size, 0, BarrelMass);
        var right = AddProp(_kit.Barrels[2], at + new Vector3(0.45f, 0.55f, 0), size, 0, BarrelMass);
        var top = AddProp(_kit.Barrels[kind + 1 & 1], at + new Vector3(0, 1.65f, 0), size, 0, BarrelMass);
        top.addCarVelocityMultiplier = 0.45f;
        if (_kit.HasSteel)
            left.playSoundClips = right.playSoundClips = top.playSoundClips = PropSounds.Steel;
        left.relatedKinematics = [top];
        right.relatedKinematics = [top];
    }

    private KinematicRigid AddProp(Mesh mesh, Vector3 at, Vector3 box, float boxHeight, float mass, float size = 1)
    {
        // The turn follows from x and not from chance, so it is the same on each build; for x = -5
        // it is -8.
        var thing = _scene.Put(mesh.Name, mesh, Paints.Matte, _field, at, new Vector3(0, at.X * 7 % 9, 0), size);
        var shape = thing.Add<BoxCollider>();
        shape.Size = box;
        shape.Center = new Vector3(0, boxHeight, 0);
        var body = thing.Add<Body>();
        body.Mass = mass;
        body.Interpolation = Interpolation.Interpolate;
        var prop = thing.Add<KinematicRigid>();
        // Cones get no effect. Only what stands on the ground gets a shade: middles at 0.45 and
        // 0.55 pass, those at 1.35 and 1.65 do not.
        if (mesh != _kit.Cone)
            _effects.AddTo(prop, mesh == _kit.Crate || !_kit.HasSteel).shade = at.Y < CrateSize ? AddShade(at, box.X * size) : null;
        return prop;
    }

    private SceneObject AddShade(Vector3 at, float width)
    {
        var shade = _scene.Put("Shade", SoftShade.Spot, SoftShade.Paint, _field, at with { Y = 0.08f }).WithoutShadow();
        shade.Transform.LocalScale = new Vector3(width * 1.85f);
        return shade;
    }
}
