/*
 * Turns character classes into levels, where even levels run left to right and odd levels right to
 * left. Resolve first derives levels from the explicit controls, then splits the text into
 * sequences, settles weak types, brackets and neutrals in each, and finally corrects the ignored
 * characters and white space. Levels, Classes and VisualOrder describe the latest Resolve call, so
 * that call must come first. All steps work in the shared arrays of the instance, which therefore
 * cannot serve two texts or two threads at once.
 */
namespace Stage;

/// <summary>
/// Finds the embedding level of every character of one paragraph by the Unicode Bidirectional Algorithm, and the order in which the
/// characters are displayed. The arrays are kept from call to call.
/// </summary>
internal sealed class BidiLevels
{
    private const int MaxDepth = 125;
    private const int MaxOpenBrackets = 63;

    /// <summary>
    /// _original keeps the classes as they were given, while overrides and the later rules rewrite
    /// _types. Both are needed: isolates, removed characters and trailing white space are
    /// recognised by their original class even after their type has changed.
    /// </summary>
    private BidiClass[] _original = [];
    private BidiClass[] _types = [];
    private byte[] _levels = [];
    private byte[] _explicit = [];
    private int[] _partner = [];
    /// <summary>
    /// Used twice: MatchIsolates keeps its stack of open initiators here, and afterwards the array
    /// lists the text indices of the sequence being resolved, with _length entries in use.
    /// </summary>
    private int[] _sequence = [];
    private int[] _order = [];
    /// <summary>
    /// Each push raises the level, and levels above MaxDepth are refused, so starting from level 0
    /// there are at most 126 entries, which fit into these 127 places.
    /// </summary>
    private readonly Entry[] _stack = new Entry[MaxDepth + 2];
    private readonly (int Closing, int At)[] _brackets = new (int, int)[MaxOpenBrackets];
    /// <summary>
    /// Both values are positions in _sequence, not indices into the text, because a pair may
    /// enclose isolated text that belongs to another sequence.
    /// </summary>
    private readonly List<(int Open, int Close)> _pairs = [];
    private int _count;
    private int _length;

    private readonly record struct Entry(byte Level, BidiClass Override, bool Isolate);

    public byte ParagraphLevel { get; private set; }

    /// <summary>
    /// A view of the reused array. The next Resolve call overwrites it or leaves it pointing to an
    /// array that is no longer in use.
    /// </summary>
    public ReadOnlySpan<byte> Levels => _levels.AsSpan(0, _count);

    public ReadOnlySpan<BidiClass> Classes => _original.AsSpan(0, _count);

    /// <summary>
    /// Whether the bidirectional algorithm ignores characters of this class: explicit embedding controls and boundary neutrals.
    /// </summary>
    public static bool IsRemoved(BidiClass type) =>
        type is BidiClass.BN or BidiClass.LRE or BidiClass.RLE or BidiClass.LRO or BidiClass.RLO or BidiClass.PDF;

    /// <summary>Finds the levels of a text. With paragraph level -1, the first strong character determines the paragraph's level.</summary>
    public void Resolve(ReadOnlySpan<int> text, int paragraphLevel = -1)
    {
        Reserve(text.Length);
        for (var i = 0; i < text.Length; i++)
            _original[i] = BidiTables.ClassOf(text[i]);
        Resolve(paragraphLevel, text);
    }

    /// <summary>
    /// Finds the embedding levels of characters if only their classes are known. Brackets are not matched in pairs, because their classes
    /// don't show that they are brackets.
    /// </summary>
    public void Resolve(ReadOnlySpan<BidiClass> classes, int paragraphLevel)
    {
        Reserve(classes.Length);
        classes.CopyTo(_original);
        Resolve(paragraphLevel, default);
    }

    /// <summary>Indices of the paragraph's characters in visual order, from left to right.</summary>
    public ReadOnlySpan<int> VisualOrder()
    {
        // Reverses every run at or above a level, from the highest level down to the lowest odd
        // one. Levels 0 1 1 2 2 first give the order 0 1 2 4 3 and then 0 3 4 2 1, so the level 2
        // run reads left to right again within the reversed text. Without an odd level, lowestOdd
        // stays at its maximum, the loop does not run and the order is unchanged.
        var highest = 0;
        var lowestOdd = int.MaxValue;
        for (var i = 0; i < _count; i++)
        {
            _order[i] = i;
            highest = Math.Max(highest, _levels[i]);
            if ((_levels[i] & 1) == 1)
                lowestOdd = Math.Min(lowestOdd, _levels[i]);
        }
        for (var level = highest; level >= lowestOdd; level--)
        {
            for (var i = 0; i < _count; i++)
            {
                if (_levels[_order[i]] < level)
                    continue;
                var from = i;
                while (i < _count && _levels[_order[i]] >= level)
                    i++;
                Array.Reverse(_order, from, i - from);
            }
        }
        return _order.AsSpan(0, _count);
    }

    private void Reserve(int count)
    {
        _count = count;
        // The arrays grow together, so the length of one stands for all. Old contents are neither
        // kept nor cleared: the steps of Resolve fill the first _count entries again before
        // reading them.
        if (_levels.Length >= count)
            return;
        var size = Math.Max(64, count * 2);
        _original = new BidiClass[size];
        _types = new BidiClass[size];
        _levels = new byte[size];
        _explicit = new byte[size];
        _partner = new int[size];
        _sequence = new int[size];
        _order = new int[size];
    }

    private void Resolve(int paragraphLevel, ReadOnlySpan<int> text)
    {
        // The order of these steps matters. FirstStrongLevel jumps over isolates by means of
        // _partner, ResolveExplicit needs the paragraph level, and the last two steps overwrite
        // levels that the sequences have already used.
        Array.Copy(_original, _types, _count);
        MatchIsolates();
        ParagraphLevel = (byte)(paragraphLevel >= 0 ? paragraphLevel : FirstStrongLevel(0, _count));
        ResolveExplicit();
        // Keeps a copy of the levels. Each sequence overwrites its own levels, but still needs the original levels of its neighbours.
        Array.Copy(_levels, _explicit, _count);
        ResolveSequences(text);
        FollowRemoved();
        ResetWhitespace();
    }

    // Matches each isolate initiator with its closing control. -1 means that there is no partner.
    private void MatchIsolates()
    {
        var depth = 0;
        for (var i = 0; i < _count; i++)
        {
            _partner[i] = -1;
            if (IsInitiator(_original[i]))
            {
                _sequence[depth++] = i;
            }
            else if (_original[i] == BidiClass.PDI && depth > 0)
            {
                var start = _sequence[--depth];
                _partner[start] = i;
                _partner[i] = start;
            }
        }
    }

    private static bool IsInitiator(BidiClass type) => type is BidiClass.LRI or BidiClass.RLI or BidiClass.FSI;

    /// <summary>
    /// Expects _partner to be filled. Isolated text does not count, so the search jumps from an
    /// initiator to its partner. An initiator without one isolates all the rest, which leaves no
    /// strong character to find and gives 0.
    /// </summary>
    private int FirstStrongLevel(int from, int end)
    {
        for (var i = from; i < end; i++)
        {
            switch (_original[i])
            {
                case BidiClass.L:
                    return 0;
                case BidiClass.R or BidiClass.AL:
                    return 1;
                case BidiClass.LRI or BidiClass.RLI or BidiClass.FSI:
                    if (_partner[i] < 0)
                        return 0;
                    i = _partner[i];
                    break;
            }
        }
        return 0;
    }

    private void ResolveExplicit()
    {
        var top = 0;
        _stack[0] = new Entry(ParagraphLevel, BidiClass.ON, false);
        int overflowIsolates = 0, overflowEmbeddings = 0, validIsolates = 0;
        for (var i = 0; i < _count; i++)
        {
            var type = _original[i];
            switch (type)
            {
                case BidiClass.RLE or BidiClass.LRE or BidiClass.RLO or BidiClass.LRO:
                {
                    // The control itself stays on the level outside. If the new level is too deep,
                    // the embedding is only counted, so that its PDF later reduces the count
                    // instead of closing an outer embedding. Inside an overflowing isolate even
                    // the count is omitted, because PDF is ignored there too.
                    _levels[i] = _stack[top].Level;
                    var level = NextLevel(_stack[top].Level, type is BidiClass.RLE or BidiClass.RLO);
                    if (level <= MaxDepth && overflowIsolates == 0 && overflowEmbeddings == 0)
                        _stack[++top] = new Entry((byte)level, type switch
                        {
                            BidiClass.RLO => BidiClass.R,
                            BidiClass.LRO => BidiClass.L,
                            _ => BidiClass.ON,
                        }, false);
                    else if (overflowIsolates == 0)
                        overflowEmbeddings++;
                    break;
                }
                case BidiClass.RLI or BidiClass.LRI or BidiClass.FSI:
                {
                    // Placed before the push, so that the initiator gets the outer level. Its PDI
                    // is placed after the pop and gets the same one, which lets ResolveSequences
                    // continue across the isolate.
                    Place(i, _stack[top]);
                    var rightToLeft = type == BidiClass.RLI
                        || type == BidiClass.FSI && FirstStrongLevel(i + 1, _partner[i] < 0 ? _count : _partner[i]) == 1;
                    var level = NextLevel(_stack[top].Level, rightToLeft);
                    if (level <= MaxDepth && overflowIsolates == 0 && overflowEmbeddings == 0)
                    {
                        validIsolates++;
                        _stack[++top] = new Entry((byte)level, BidiClass.ON, true);
                    }
                    else
                    {
                        overflowIsolates++;
                    }
                    break;
                }
                case BidiClass.PDI:
                    // A PDI first closes an isolate that overflowed. Otherwise it also ends
                    // embeddings left open inside the isolate, by popping down to the isolate's
                    // entry. validIsolates > 0 guarantees that such an entry exists; without an
                    // open isolate, the stack is left alone.
                    if (overflowIsolates > 0)
                    {
                        overflowIsolates--;
                    }
                    else if (validIsolates > 0)
                    {
                        overflowEmbeddings = 0;
                        while (!_stack[top].Isolate)
                            top--;
                        top--;
                        validIsolates--;
                    }
                    Place(i, _stack[top]);
                    break;
                case BidiClass.PDF:
                    _levels[i] = _stack[top].Level;
                    if (overflowIsolates > 0)
                        break;
                    // PDF cannot close an isolate or remove the paragraph's own entry at the
                    // bottom of the stack.
                    if (overflowEmbeddings > 0)
                        overflowEmbeddings--;
                    else if (!_stack[top].Isolate && top > 0)
                        top--;
                    break;
                case BidiClass.B:
                    _levels[i] = ParagraphLevel;
                    break;
                case BidiClass.BN:
                    _levels[i] = _stack[top].Level;
                    break;
                default:
                    Place(i, _stack[top]);
                    break;
            }
        }
    }

    /// <summary>
    /// The next higher odd level for right-to-left, or the next higher even level for
    /// left-to-right: from 0 these are 1 and 2, from 1 they are 3 and 2.
    /// </summary>
    private static int NextLevel(int level, bool rightToLeft) => rightToLeft ? level + 1 | 1 : (level | 1) + 1;

    private void Place(int i, Entry entry)
    {
        // ON in an entry means that there is no override. Otherwise the character's type becomes L
        // or R, and the later rules see it as a strong letter.
        _levels[i] = entry.Level;
        if (entry.Override != BidiClass.ON)
            _types[i] = entry.Override;
    }

    // Calculates the final level of each character. Neighbouring characters with the same level form a sequence and are handled together.
    // If isolated text interrupts a sequence, the sequence continues after that text.
    private void ResolveSequences(ReadOnlySpan<int> text)
    {
        var previous = -1;
        for (var start = 0; start < _count; start++)
        {
            if (IsRemoved(_original[start]))
                continue;
            var begins = previous < 0 || _explicit[previous] != _explicit[start];
            var before = previous;
            previous = start;
            // A PDI with a partner does not start a sequence, because the sequence of its
            // initiator picks it up in the loop below. `previous` has already moved on, so the
            // next character is still compared with this PDI.
            if (!begins || _original[start] == BidiClass.PDI && _partner[start] >= 0)
                continue;

            _length = 0;
            var level = _explicit[start];
            var at = start;
            int last, after;
            while (true)
            {
                // Collects one run of equal level. If it ends with a matched initiator, collection
                // goes on at the PDI, so the text around an isolate is resolved as if it were
                // adjacent.
                last = at;
                for (after = at; after < _count; after++)
                {
                    if (IsRemoved(_original[after]))
                        continue;
                    if (_explicit[after] != level)
                        break;
                    _sequence[_length++] = after;
                    last = after;
                }
                if (!IsInitiator(_original[last]) || _partner[last] < 0)
                    break;
                at = _partner[last];
            }
            // The edges of a sequence act like strong characters whose direction comes from the
            // higher of the two adjoining levels. At the ends of the text, and after an initiator
            // without a partner, the paragraph level takes the place of the missing neighbour.
            var levelBefore = before < 0 ? ParagraphLevel : _explicit[before];
            var levelAfter = after == _count || IsInitiator(_original[last]) ? ParagraphLevel : _explicit[after];
            ResolveSequence(level, TypeOf(Math.Max(level, levelBefore)), TypeOf(Math.Max(level, levelAfter)), text);
        }
    }

    private static BidiClass TypeOf(int level) => (level & 1) == 1 ? BidiClass.R : BidiClass.L;

    private void ResolveSequence(byte level, BidiClass before, BidiClass after, ReadOnlySpan<int> text)
    {
        // Weak types must be settled first, since brackets and neutrals look at the resulting L, R
        // and numbers. Brackets come before neutrals, because a bracket that gets a direction then
        // influences the neutrals beside it.
        ResolveWeak(before);
        if (!text.IsEmpty)
            ResolveBrackets(TypeOf(level), before, text);
        ResolveNeutral(TypeOf(level), before, after);
        for (var i = 0; i < _length; i++)
        {
            var at = _sequence[i];
            // Raises the level until its parity fits the type. On level 0, R goes to 1 and numbers
            // to 2; on level 1, L and numbers go to 2, so digits keep their left-to-right order
            // within right-to-left text.
            _levels[at] += (level & 1, _types[at]) switch
            {
                (0, BidiClass.R) => 1,
                (0, BidiClass.AN or BidiClass.EN) => 2,
                (1, BidiClass.L or BidiClass.EN or BidiClass.AN) => 1,
                _ => (byte)0,
            };
        }
    }

    private ref BidiClass TypeAt(int i) => ref _types[_sequence[i]];

    private void ResolveWeak(BidiClass before)
    {
        var previous = before;
        var strong = before;
        for (var i = 0; i < _length; i++)
        {
            ref var type = ref TypeAt(i);
            // A mark takes the type of the character before it, or becomes neutral after an
            // isolate control. At the start of the sequence it takes the type of the edge.
            if (type == BidiClass.NSM)
                type = previous is BidiClass.LRI or BidiClass.RLI or BidiClass.FSI or BidiClass.PDI ? BidiClass.ON : previous;
            previous = type;
            if (type is BidiClass.L or BidiClass.R or BidiClass.AL)
                strong = type;
            else if (type == BidiClass.EN && strong == BidiClass.AL)
                type = BidiClass.AN;
        }
        for (var i = 0; i < _length; i++)
            if (TypeAt(i) == BidiClass.AL)
                TypeAt(i) = BidiClass.R;
        // A single separator between two numbers of the same kind joins them: EN CS EN becomes
        // three EN. With two separators in a row, neither has a number on both sides, so both
        // stay.
        for (var i = 1; i + 1 < _length; i++)
        {
            ref var type = ref TypeAt(i);
            var left = TypeAt(i - 1);
            if (left == TypeAt(i + 1)
                && (left == BidiClass.EN && type is BidiClass.ES or BidiClass.CS || left == BidiClass.AN && type == BidiClass.CS))
                type = left;
        }
        for (var i = 0; i < _length; i++)
        {
            if (TypeAt(i) != BidiClass.ET)
                continue;
            // A whole run of terminators becomes part of a European number that touches it on
            // either side, such as the percent sign in "50%". Digits already changed to AN have no
            // such effect.
            var end = i;
            while (end < _length && TypeAt(end) == BidiClass.ET)
                end++;
            if (i > 0 && TypeAt(i - 1) == BidiClass.EN || end < _length && TypeAt(end) == BidiClass.EN)
                for (var j = i; j < end; j++)
                    TypeAt(j) = BidiClass.EN;
            i = end - 1;
        }
        // Separators and terminators that joined no number become neutral. European digits whose
        // last strong type is L become L themselves, and therefore get no higher level in
        // left-to-right text.
        strong = before;
        for (var i = 0; i < _length; i++)
        {
            ref var type = ref TypeAt(i);
            if (type is BidiClass.ES or BidiClass.ET or BidiClass.CS)
                type = BidiClass.ON;
            else if (type is BidiClass.L or BidiClass.R)
                strong = type;
            else if (type == BidiClass.EN && strong == BidiClass.L)
                type = BidiClass.L;
        }
    }

    // Returns the direction that a character gives to the neutral characters and brackets beside it. Numbers count as right-to-left.
    private static BidiClass Strong(BidiClass type) => type switch
    {
        BidiClass.L => BidiClass.L,
        BidiClass.R or BidiClass.EN or BidiClass.AN => BidiClass.R,
        _ => BidiClass.ON,
    };

    private void ResolveBrackets(BidiClass embedding, BidiClass before, ReadOnlySpan<int> text)
    {
        if (!FindPairs(text))
            return;
        // Pairs are handled in the order of their opening brackets, because the direction given to
        // an outer pair can serve as context for a later one.
        foreach (var (open, close) in _pairs)
        {
            var found = BidiClass.ON;
            for (var i = open + 1; i < close && found != embedding; i++)
                if (Strong(TypeAt(i)) is var strong && strong != BidiClass.ON)
                    found = strong;
            // A pair without any strong content is left to ResolveNeutral.
            if (found == BidiClass.ON)
                continue;
            // The content has only the opposite direction. The brackets follow it only if the text
            // before them has that direction too; otherwise they take the embedding direction.
            // With embedding R, the brackets in "a (b)" become L after the letter a, but R if the
            // nearest strong type before them is R.
            if (found != embedding)
            {
                var context = before;
                for (var i = open - 1; i >= 0; i--)
                {
                    if (Strong(TypeAt(i)) is var strong && strong != BidiClass.ON)
                    {
                        context = strong;
                        break;
                    }
                }
                if (context != found)
                    found = embedding;
            }
            SetBracket(open, found);
            SetBracket(close, found);
        }
    }

    private bool FindPairs(ReadOnlySpan<int> text)
    {
        _pairs.Clear();
        var depth = 0;
        for (var i = 0; i < _length; i++)
        {
            // Brackets that an override has turned into L or R are no longer neutral and do not
            // take part.
            if (TypeAt(i) != BidiClass.ON)
                continue;
            var code = text[_sequence[i]];
            if (BidiTables.ClosingOf(code) is not 0 and var closing)
            {
                // If the stack is full, pairing is given up for the entire sequence, including the
                // pairs found so far.
                if (depth == MaxOpenBrackets)
                {
                    _pairs.Clear();
                    return false;
                }
                _brackets[depth++] = (closing, i);
            }
            else if (BidiTables.IsClosing(code))
            {
                code = BidiTables.Canonical(code);
                for (var j = depth - 1; j >= 0; j--)
                {
                    if (_brackets[j].Closing != code)
                        continue;
                    _pairs.Add((_brackets[j].At, i));
                    // Also drops the openings above the match. In "( [ )", the round brackets form
                    // a pair and the square one stays unmatched.
                    depth = j;
                    break;
                }
            }
        }
        // Pairs were added in the order in which they close; sorting puts them in the order in
        // which they open.
        _pairs.Sort();
        return _pairs.Count > 0;
    }

    private void SetBracket(int i, BidiClass type)
    {
        TypeAt(i) = type;
        // Marks on a bracket became neutral along with it in ResolveWeak, so they are found by
        // their original class and must follow its new direction.
        for (i++; i < _length && _original[_sequence[i]] == BidiClass.NSM; i++)
            TypeAt(i) = type;
    }

    private static bool IsNeutral(BidiClass type) =>
        type is BidiClass.B or BidiClass.S or BidiClass.WS or BidiClass.ON
            or BidiClass.LRI or BidiClass.RLI or BidiClass.FSI or BidiClass.PDI;

    private void ResolveNeutral(BidiClass embedding, BidiClass before, BidiClass after)
    {
        for (var i = 0; i < _length; i++)
        {
            if (!IsNeutral(TypeAt(i)))
                continue;
            var end = i;
            while (end < _length && IsNeutral(TypeAt(end)))
                end++;
            // Neutrals between equal directions take that direction, others the embedding
            // direction. Numbers count as R here, so a space between R and a number becomes R.
            var left = i == 0 ? before : Strong(TypeAt(i - 1));
            var right = end == _length ? after : Strong(TypeAt(end));
            for (var j = i; j < end; j++)
                TypeAt(j) = left == right ? left : embedding;
            i = end - 1;
        }
    }

    // Characters that the bidirectional algorithm ignores get the level of the character before them.
    private void FollowRemoved()
    {
        // Runs forwards, so a series of ignored characters passes on the level of the last
        // character before it.
        for (var i = 0; i < _count; i++)
            if (IsRemoved(_original[i]))
                _levels[i] = i == 0 ? ParagraphLevel : _levels[i - 1];
    }

    // Gives the paragraph's own level to separators, and to white space before them and at the end of the text.
    private void ResetWhitespace()
    {
        // Runs backwards. `trailing` holds while only white space, isolate controls or ignored
        // characters lie between here and a separator or the end of the text.
        var trailing = true;
        for (var i = _count - 1; i >= 0; i--)
        {
            var type = _original[i];
            if (type is BidiClass.S or BidiClass.B)
                trailing = true;
            else if (type is not (BidiClass.WS or BidiClass.LRI or BidiClass.RLI or BidiClass.FSI or BidiClass.PDI) && !IsRemoved(type))
                trailing = false;
            if (trailing)
                _levels[i] = ParagraphLevel;
        }
    }
}
