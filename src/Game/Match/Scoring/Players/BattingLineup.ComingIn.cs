namespace Game.Match;

/// <summary>Who comes in, for whom, and with which figure.</summary>
public sealed partial class BattingLineup
{
    private const int StarModel = 2;

    /// <summary>Somebody is left to bat on with the one who stays.</summary>
    public bool HasPartnerLeft => _ListBatsMan.Count(static batsman => !batsman.mIsOut) > 1;

    /// <summary>Who bats on when somebody is out.</summary>
    internal BatsMan Staying => _BatsManOnStrike.HasLeft ? _BatsManNonStrike : _BatsManOnStrike;

    /// <summary>The place in the order of the one to come in; 0 when nobody is out or nobody is left.</summary>
    public int GetNextBatsmanIndex() => Leaving() != null && Next() is { } next ? next._IndexTeam : 0;

    /// <summary>Brings the next batsman in for the one who is out. Nobody comes when the side is all out.</summary>
    public Cricketer? GetNextBatsman() => BringIn(Next(), Leaving());

    /// <summary>Brings a chosen batsman in for the one who is out, or the next of the order when he can't come.</summary>
    public Cricketer? GetNextBatsman(int cricketerId) => BringIn(
        GetBatsmanUsingCricketerID(cricketerId) is { mIsOut: false, mIsOnField: false } chosen ? chosen : Next(), Leaving());

    /// <summary>Has those two at the crease whom a record of the match names, whoever stood there before.</summary>
    public void SetAtCrease(int striker, int partner)
    {
        if (Card?.AreOpenersFree ?? true)
        {
            ChangeBattingOrder(0, GetBattingOrderIndex(striker));
            ChangeBattingOrder(1, GetBattingOrderIndex(partner));
            RefreshInitialPair();
        }
        if (!IsIn(striker))
            BringIn(GetBatsmanUsingCricketerID(striker), PartnerOf(partner));
        if (!IsIn(partner))
            BringIn(GetBatsmanUsingCricketerID(partner), PartnerOf(striker));
        if (_BatsManOnStrike.Id != striker)
            ChangeStrike();
    }

    /// <summary>
    /// The first two of the order open the innings. In a match that goes on, they take the figures of those who
    /// stood there.
    /// </summary>
    public void RefreshInitialPair()
    {
        if (gamePlay?.pCurrMatchData is { _IsRevive: true } match)
        {
            match._IsRevive = false;
            var strikersModel = _BatsManOnStrike.modelIndex;
            var partnersModel = _BatsManNonStrike.modelIndex;
            OpenWith(
                _ListBatsMan[0], strikersModel == StarModel ? GeneralModelBeside(partnersModel) : strikersModel,
                _ListBatsMan[1], partnersModel == StarModel ? GeneralModelBeside(strikersModel) : partnersModel);
            return;
        }
        OpenWith(_ListBatsMan[0], 0, _ListBatsMan[1], 1);
        Dress(_BatsManOnStrike);
        Dress(_BatsManNonStrike);
    }

    private bool IsIn(int cricketerId) => GetBatsmanUsingCricketerID(cricketerId) is { mIsOnField: true };

    private BatsMan PartnerOf(int cricketerId) =>
        _BatsManOnStrike.Id == cricketerId ? _BatsManNonStrike : _BatsManOnStrike;

    private static int GeneralModelBeside(int partnersModel) => partnersModel == 0 ? 1 : 0;

    private void OpenWith(BatsMan striker, int strikersModel, BatsMan partner, int partnersModel)
    {
        foreach (var other in (ReadOnlySpan<BatsMan>)[_BatsManOnStrike, _BatsManNonStrike])
            (other.mIsOnField, other.HasBatted) = (false, false);
        (_BatsManOnStrike, _BatsManNonStrike) = (striker, partner);
        TakeField(striker, strikersModel);
        TakeField(partner, partnersModel);
    }

    private void TakeField(BatsMan batsman, int model)
    {
        batsman.mIsOnField = true;
        batsman.mIsOut = false;
        batsman.mOutresult = BatsMan.OutResult.NOT_OUT;
        batsman.HasBatted = true;
        batsman.modelIndex = batsman.Id == starId ? StarModel : model;
    }

    private Cricketer? BringIn(BatsMan? incoming, BatsMan? leaving)
    {
        if (incoming == null || leaving == null)
            return null;
        if (!incoming.HasBatted)
            ChangeBattingOrder(Array.FindIndex(_ListBatsMan, static batsman => !batsman.HasBatted && !batsman.mIsOut), incoming._IndexTeam);
        var isStriker = leaving == _BatsManOnStrike;
        var partner = isStriker ? _BatsManNonStrike : _BatsManOnStrike;
        leaving.mIsOnField = false;
        TakeField(incoming, leaving.modelIndex == StarModel ? GeneralModelBeside(partner.modelIndex) : leaving.modelIndex);
        (isStriker ? ref _BatsManOnStrike : ref _BatsManNonStrike) = incoming;
        Dress(incoming);
        Card?.NewBatsmanLoaded(incoming.mAssignedCricketer);
        return incoming.mAssignedCricketer;
    }

    private void Dress(BatsMan batsman)
    {
        mUpdatedBatsman = batsman;
        gamePlay?.UpdateMyModel();
    }

    private BatsMan? Leaving() => _BatsManOnStrike.HasLeft ? _BatsManOnStrike : _BatsManNonStrike.HasLeft ? _BatsManNonStrike : null;

    // Whoever retired hurt comes back only when nobody else is left, unless he is asked for.
    private BatsMan? Next() =>
        Array.Find(_ListBatsMan, static batsman => batsman is { mIsOnField: false, HasLeft: false })
        ?? Array.Find(_ListBatsMan, static batsman => batsman is { mIsOnField: false, mIsOut: false });
}
