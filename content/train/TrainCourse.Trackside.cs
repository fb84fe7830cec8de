namespace GameContent;

/// <summary>The objects along the track of a level: poles, fields, windmills, crossings and coins.</summary>
internal sealed partial record TrainCourse
{
    private void AddTrackside(SceneBuilder s, SceneObject root)
    {
        var poles = s.Shared(
            $"mesh poles {Name}",
            () => TracksideArt.Poles(Track, 8.5f, place => HeightAt(place.X, place.Z) > -0.4f && IsClearOfRoads(place))
        );
        s.Put("Poles", poles, Paints.Matte, root);
        foreach (var piece in s.Shared($"meshes trackside meadow {Name}", () => TracksideArt.Meadow(Track, IsMeadow).ToArray()))
            s.Put("Meadow", piece, Paints.Matte, root).WithoutShadow();
        for (var i = 0; i < Fields.Length; i++)
        {
            var (at, side) = Fields[i];
            s.Put("Field", TracksideArt.Field(i), Paints.Matte, root, Track.Beside(at, side), new Vector3(0, Track.TurnAt(at), 0));
        }
        foreach (var (x, z) in Windmills)
        {
            var mill = s.Put(
                "Windmill",
                TracksideArt.WindmillTower,
                Paints.Matte,
                root,
                new Vector3(x, HeightAt(x, z) - 0.3f, z),
                new Vector3(0, 20, 0)
            );
            var sails = s.Put("Sails", TracksideArt.WindmillSails, Paints.Matte, mill, new Vector3(0, 7.2f, -2.4f));
            var turn = sails.Add<ClipPlayer>();
            turn.AddClip(s.Shared("clip sails", static () =>
            {
                var clip = new AnimationClip("Anim", ClipWrap.Loop);
                clip.Track("").Euler = VectorCurve.Through(false, (0, Vector3.Zero), (9, new Vector3(0, 0, 360)));
                return clip;
            }));
        }
        foreach (var at in Crossings)
            AddCrossing(s, root, at);
        AddCoins(s, root);
    }

    /// <summary>Adds short rows of coins wherever there is no station.</summary>
    private void AddCoins(SceneBuilder s, SceneObject root)
    {
        const float spacing = 4;
        const float rowLength = 5 * spacing;
        const float gap = 14;
        const float stationDistance = 14;
        for (var at = 0f; at < Track.Length - rowLength; at += rowLength + gap)
            if (!Array.Exists(Stops, stop => at + rowLength > stop.At - stationDistance && at < stop.At + stationDistance / 2))
                for (var i = 0; i < 5; i++)
                    TrackCoin.Build(s, root, Track.At(at + i * spacing) + new Vector3(0, 2, 0), i);
    }

    private bool IsClearOfRoads(Vector3 place)
    {
        foreach (var at in Crossings)
            if (Vector3.Distance(Track.At(at), place) < 6.5f)
                return false;
        foreach (var stop in Stops)
            if (Vector3.Distance(Track.At(stop.At), place) < 9)
                return false;
        return true;
    }

    private bool IsMeadow(Vector3 place) =>
        Math.Abs(HeightAt(place.X, place.Z)) < 0.02f
        && Math.Abs(Track.SideOf(place.X, place.Z)) > 3
        && Math.Abs(VillageTrack.SideOf(place.X, place.Z)) > 3.5f
        && IsClearOfRoads(place)
        && !Array.Exists(Fields, field => Vector3.Distance(Track.Beside(field.At, field.Side), place) < 9);

    /// <summary>A level crossing. Its barriers close when a locomotive comes.</summary>
    private void AddCrossing(SceneBuilder s, SceneObject root, float at)
    {
        var crossing = s.Object("Crossing", root, Track.At(at), new Vector3(0, Track.TurnAt(at), 0));
        s.Put("Road", TracksideArt.Crossing, Paints.Matte, crossing, new Vector3(0, -TrackLine.RailTop, 0));
        crossing.AddZone(new Vector3(0, 1.35f, 0), new Vector3(5, 2, 0.5f));
        crossing.Add<TrainSceneTrigger>().actionType = TrainSceneTrigger.ActionType.playAnimation;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var post = s.Put(
                side < 0 ? "Left" : "Right",
                TracksideArt.BarrierPost,
                Paints.Matte,
                crossing,
                new Vector3(side * 3.6f, -TrackLine.RailTop, side * 3),
                new Vector3(0, side < 0 ? 0 : 180, 0)
            );
            s.Put("Arm", TracksideArt.BarrierArm, Paints.Matte, post, new Vector3(0.32f, 1.5f, 0), new Vector3(-78, 0, 0));
        }
        var work = crossing.Add<ClipPlayer>();
        work.PlayAutomatically = false;
        work.AddClip(s.Shared("clip barriers", static () =>
        {
            var open = new Vector3(-78, 0, 0);
            var closed = Vector3.Zero;
            var clip = new AnimationClip("Anim");
            foreach (var arm in new[] { "Left/Arm", "Right/Arm" })
                clip.Turn(arm, (0, open), (0.8f, closed), (7, closed), (8, open));
            return clip;
        }));
    }
}
