using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Google.Protobuf.WellKnownTypes;
using Gridvane.Model.User;
using Gridvane.Model.User.Enum;
using Gridvane.Proto.Model.LevelData;
using Gridvane.Request.User;
using GridvaneBusiness.Proto.Request.Ranking;
using GridvaneNetwork.Request;
using GridvaneServer.Models;
using GridvaneServer.Shared.Enum;
using Harrowkin.NetworkManager;
using Xunit;

namespace Protocol.Tests;

public class MessageTests
{
    /// <summary>Worked out by hand: they fail when a field's number or type, or a value's number, changes.</summary>
    private static readonly (IMessage Message, string Bytes)[] _known =
    [
        (new RankingModelProto { UserName = "Ann", UserAvatar = "3", UserBorderId = "2", MaxLevel = 45, TotalStar = 120, Rank = -1 },
            "16 120 32 45 42 3 65 110 110 50 1 50 58 1 51 64 255 255 255 255 255 255 255 255 255 1"),
        (new UserMockupInfo { Id = "a", Name = "b", AvatarId = "7", BorderId = 4 }, "10 1 98 42 1 97 50 1 55 56 4"),
        (new UserDataModelProto { UserBorderId = 2, Star = { [1] = 3 }, LastTimeUpdateStar = 1 }, "96 2 106 4 8 1 16 3 112 1"),
        (new UpdateUserDataRequestResponseProto { DataType = DataType.Coins, DataValue = "5" }, "8 2 18 1 53"),
        (new LevelData { Level = 12, TargetType = TargetType.None, CarRates = { 1, 2 }, Version = "v" },
            "8 12 16 143 78 90 2 1 2 138 1 1 118"),
        (new LevelData { TrainPath = new PathProto { Points = { new PointProto { Column = 3 } } } }, "114 4 10 2 16 3"),
        (new VariantItemDataProto { Color = EntityColor.Gray, Direction = Direction.Down }, "24 5 32 3"),
        (new IAPAnalyticRequest { PathIDs = { PathIDType.Shop, PathIDType.BuyCoin }, Invalid = true }, "18 2 4 2 144 1 1"),
        (new OpenStarChestAnalyticRequest { MaxLevel = 3, RewardType = { RewardTypeProto.Coin, RewardTypeProto.Jackpot } },
            "8 3 26 2 1 5"),
        (new BaseResponsePack { ResponseData = new Any(), Code = 7 }, "10 0 16 7"),
    ];

    private static IEnumerable<IMessage> EmptyMessages => typeof(BaseRequestPack).Assembly.GetExportedTypes()
        .Where(typeof(IMessage).IsAssignableFrom)
        .Select(type => (IMessage)Activator.CreateInstance(type)!);

    [Fact]
    public void Messages_have_the_bytes_that_the_server_expects()
        => Assert.All(_known, known => Assert.Equal(known.Bytes, string.Join(' ', known.Message.ToByteArray())));

    [Fact]
    public void Every_filled_message_survives_the_wire_with_a_field_that_it_does_not_know()
    {
        byte[] field99 = [152, 6, 7];
        Assert.NotEmpty(EmptyMessages);
        Assert.All(EmptyMessages, message =>
        {
            var parser = Fill(message).Descriptor.Parser;
            byte[] fromNewerPeer = [.. message.ToByteArray(), .. field99];

            Assert.Equal(message, parser.WithDiscardUnknownFields(true).ParseFrom(fromNewerPeer));
            Assert.Equal(fromNewerPeer, parser.ParseFrom(fromNewerPeer).ToByteArray());
        });
    }

    [Fact]
    public void The_envelope_names_a_request_without_a_package()
    {
        var request = new GetItemAnalyticRequest { ItemType = ItemTypeProto.Dice, Value = 2 };
        var pack = BaseRequestPack.Parser.ParseFrom(new BaseRequestPack { RequestData = { Any.Pack(request) } }.ToByteArray());

        Assert.EndsWith("/GetItemAnalyticRequest", pack.RequestData[0].TypeUrl);
        Assert.Equal(request, pack.RequestData[0].Unpack<GetItemAnalyticRequest>());
    }

    private static IMessage Fill(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            var value = field.Accessor.GetValue(message);
            if (field.IsMap)
                ((IDictionary)value).Add(Sample(field.MessageType.Fields[1]), Sample(field.MessageType.Fields[2]));
            else if (field.IsRepeated)
                ((IList)value).Add(Sample(field));
            else
                field.Accessor.SetValue(message, Sample(field));
        }
        return message;
    }

    private static object Sample(FieldDescriptor field) => field.FieldType switch
    {
        FieldType.Int32 => -field.FieldNumber,
        FieldType.Int64 => long.MaxValue - field.FieldNumber,
        FieldType.Bool => true,
        FieldType.String => $"Zoë {field.Name}",
        FieldType.Bytes => ByteString.CopyFrom(1, 2),
        FieldType.Enum => System.Enum.ToObject(field.EnumType.ClrType, field.EnumType.Values[^1].Number),
        _ => Fill((IMessage)Activator.CreateInstance(field.MessageType.ClrType)!),
    };
}
