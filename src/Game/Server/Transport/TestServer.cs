/*
 * Shows a popup with a grid of editable fields, a button for each server operation and one answer
 * text. Build creates the labels and buttons and must run before anything calls Set or Show. An
 * operation reads its arguments from the fields through Get or Filled, and its callback writes the
 * error and result to the answer. Some callbacks also put the result back into a field, where the
 * next operation picks it up.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <summary>For the gallery: tries the client's main operations with values that are typed in, and shows what comes back.</summary>
[Template("Samples/Server")]
public sealed class TestServer : BasePopup, IPopup
{
    private const int LongestValue = 40;

    /// <summary>
    /// Starting values only; Get returns an empty text for a field that is not listed, and Build
    /// then stores that through Set.
    /// </summary>
    private readonly Dictionary<Field, string> _values = new()
    {
        [Field.Key] = "pet",
        [Field.Value] = "dog",
        [Field.DeleteKey] = "pet",
        [Field.MaxLevel] = "20",
        [Field.TotalStars] = "50",
        [Field.Zone] = "0",
        [Field.Top] = "2",
        [Field.Around] = "2",
    };

    /// <summary>
    /// Filled in Build, one for each field. Set indexes it directly and would throw before that.
    /// </summary>
    private readonly Dictionary<Field, UiText> _labels = [];
    private UiText _answer = null!;

    /// <summary>
    /// The order here is the order of the cells in the grid. The 18 fields take nine rows of two, 9
    /// * 37 + 8 * 4 = 365 of the 370 high area, so a tenth row would not fit.
    /// </summary>
    private enum Field
    {
        UserID,

        /// <summary>With commas between them. None is built in: a device id is a login.</summary>
        DeviceIDs,
        UserName,
        UserAvatarID,
        Key,
        Value,
        Key2,
        Value2,
        DeleteKey,
        DeleteKey2,
        MaxLevel,
        TotalStars,
        Top,
        Around,
        UserID1,
        UserID2,
        Zone,
        SocialID,
    }

    public string UserID { get => Get(Field.UserID); set => Set(Field.UserID, value); }

    public string FacebookID => Get(Field.SocialID);

    private static IServer Server => PellwrightServer.Instance;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(660, 1120);
        panel.CloseButton();
        var fields = panel.RectChild("Fields").Sized(590, 370).Anchored(Anchor.Top, 0, -60).Grid(290, 37, spacing: 4);
        foreach (var field in Enum.GetValues<Field>())
        {
            _labels[field] = fields.RectChild($"{field}").Text("", 22, PopupBuilding.Ink, Anchor.Left)
                .With<TouchArea>().Pressable(() => Edit(field)).GetComponent<UiText>()!;
            // The label has to be in _labels by now, since Set writes its text there.
            Set(field, Get(field));
        }
        var buttons = panel.RectChild("Operations").Sized(590, 480).Anchored(Anchor.Top, 0, -440).Grid(290, 64, spacing: 4);
        // The method names become the button captions, so entries should be named methods, not
        // lambdas. Fourteen buttons make seven rows, 7 * 64 + 6 * 4 = 472 of 480.
        Action[] operations =
        [
            LoginWithDevice, LoginWithUserID, GetValue, SetValue, GetValues, SetValues, GetKeyValues, DeleteKey, DeleteKeys, DeleteAllKeys,
            UpdateSagaRanking, GetSagaRanking, GetSagaRankingUserInfo, TestUserIDs,
        ];
        foreach (var operation in operations)
        {
            buttons.Button(operation.Method.Name, ColorType.Blue, TextID.Blank_Text, operation, 20)
                .GetComponent<ISetButtonIconText>()!.SetTextButton(operation.Method.Name);
        }
        _answer = panel.RectChild("Answer").Sized(590, 150).Anchored(Anchor.Bottom, 0, 40).Text("", 20, PopupBuilding.Ink)
            .GetComponent<UiText>()!;
    }

    public void LoginWithUserID() => Server.LoginWithUserID(UserID, (userID, error) => Show(error, userID));

    /// <summary>
    /// On success the returned ID goes into the UserID field, so the operations that follow act as
    /// that user. LoginWithUserID only shows it.
    /// </summary>
    public void LoginWithDevice()
        => Server.LoginWithDevice(Nimbril.Helper.DeviceInfo, (userID, error) => Take(Field.UserID, userID, error));

    public void GetValue() => Server.GetValue(UserID, Get(Field.Key), (value, error) => Take(Field.Value, value, error));

    public void SetValue() => Server.SetValue(UserID, Get(Field.Key), Get(Field.Value), Show);

    public void GetValues() => Server.GetValues(UserID, Filled(Field.Key, Field.Key2), TakeValues);

    public void SetValues()
    {
        // The indexers let the second pair win when both keys are equal, where Add would throw. A
        // key field left blank ends up as the empty key and is removed again: with the starting
        // values only pet = dog is sent.
        var values = new Dictionary<string, string> { [Get(Field.Key)] = Get(Field.Value), [Get(Field.Key2)] = Get(Field.Value2) };
        values.Remove("");
        Server.SetValues(UserID, values, Show);
    }

    public void GetKeyValues() => Server.GetValues(UserID, TakeValues);

    public void DeleteKey() => Server.DeleteKey(UserID, Get(Field.DeleteKey), Show);

    public void DeleteKeys() => Server.DeleteKeys(UserID, Filled(Field.DeleteKey, Field.DeleteKey2), Show);

    public void DeleteAllKeys() => Server.DeleteAllKeys(UserID, Show);

    public void UpdateSagaRanking() => Server.UpdateSagaRanking(UserID, Get(Field.MaxLevel).ToInt(), Get(Field.TotalStars).ToInt(), Show);

    /// <summary>
    /// Either list may be null, for instance after an error, and then counts as empty, so the error
    /// is still shown.
    /// </summary>
    public void GetSagaRanking()
        => Server.GetSagaRanking(UserID, (RankZone)Get(Field.Zone).ToInt(), Get(Field.Top).ToInt(), Get(Field.Around).ToInt(),
            (tops, arounds, error) => Show(error, string.Join(' ', (tops ?? []).Concat(arounds ?? []))));

    public void GetSagaRankingUserInfo() => Server.GetRankingUserDatas(Filled(Field.UserID1, Field.UserID2),
        (users, error) => Show(error, string.Join(' ', (users ?? []).Select(static user => user.Serialize()))));

    /// <summary>
    /// Split returns at least one element even for a blank field, so the first index below exists.
    /// </summary>
    public void TestUserIDs() => TestUserIDs(Get(Field.DeviceIDs).Split(','), "");

    /// <summary>
    /// Asks for one device ID at a time and sends the next request from the callback of the last,
    /// so answers keep the typed order. For "a,b" it shows the answer for a, then both joined. An
    /// error does not end the chain.
    /// </summary>
    private void TestUserIDs(string[] deviceIDs, string found) => Server.GetUserIDs(deviceIDs[0], (userIDs, error) =>
    {
        found += userIDs.ToArrayJson();
        Show(error, found);
        if (deviceIDs.Length > 1)
            TestUserIDs(deviceIDs[1..], found);
    });

    private string Get(Field field) => _values.GetValueOrDefault(field, "");

    private List<string> Filled(params Field[] fields) => [.. fields.Select(Get).Where(static text => text.Length > 0)];

    /// <summary>
    /// Stores the value and writes the label in one expression, so the two cannot drift apart.
    /// </summary>
    private void Set(Field field, string value) => _labels[field].Text = $"{field}: {_values[field] = value}";

    private void Edit(Field field)
        => PanelHelper.ShowPopupInputUserID(Get(field), value => Set(field, value), TextID.Blank_Text,
            TextID.Text_Button_Ok, LongestValue, null);

    /// <summary>
    /// After an error the field keeps what was typed, and only the answer text changes.
    /// </summary>
    private void Take(Field field, string? value, ErrorCode error)
    {
        if (error.IsNone())
            Set(field, value!);
        Show(error, value);
    }

    private void TakeValues(Dictionary<string, string>? values, ErrorCode error)
    {
        // A key that is missing from the result, or a result that is null, leaves the value field
        // as it is.
        Set(Field.Value, values?.GetValueOrDefault(Get(Field.Key)) ?? Get(Field.Value));
        Set(Field.Value2, values?.GetValueOrDefault(Get(Field.Key2)) ?? Get(Field.Value2));
        Show(error, values?.ToString2());
    }

    private void Show(ErrorCode error) => Show(error, null);

    private void Show(ErrorCode error, string? result) => _answer.Text = $"{nameof(ErrorCode)}.{error} {result}";
}
